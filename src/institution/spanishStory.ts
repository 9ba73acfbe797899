import { type Page, pages } from './storyScenes'

/** The same scenes for players who speak Spanish, page by page. */
export const spanishStory: Readonly<Record<string, readonly Page[]>> = {
  1: pages(
    [
      '¡Te dejaron entrar! Ahora eres parte de la Institución.\n\n¿Sabes que nadie de allá abajo lo había logrado?',
      '¿De verdad? ¿Nadie antes que yo?',
    ],
    ['¡Nadie! Todos quieren verte.\n\nTodos menos el Director. Él solo recibe a quienes se gradúan.', 'Entonces me voy a graduar.'],
    ['¡Así me gusta! Mira, la Institución te manda regalos: libros para la biblioteca y una trampa.', '¿Qué hago con una trampa?'],
    [
      '¡Con ella atrapas una bestia! Abre el mapa, explora una zona y mira quién vive allí.\n\nTen cuidado, algunas muerden.',
      '¡Mi bestia también muerde!',
    ],
  ),
  2: pages(
    ['¡Pasaste el primer grado!\n\nAllá arriba, en la ciudad flotante, no se habla de otra cosa.', '¿Qué dicen?'],
    [
      'Que aprendes más rápido de lo que pensábamos. Hasta te mandaron otra trampa.\n\n¡Búscale con ella un amigo a tu bestia!',
      'Buena idea. ¿Y el Director?',
    ],
    ['¿Quién sabe? Quizá un día lo conozcas de verdad.\n\nNo hay en la isla nadie con más poder.', 'Él puede decirme cómo volver a casa.'],
    ['Quizá pueda. ¡Pero primero viene el segundo grado!\n\nTengo que irme. ¡Cuida a tu bestia, y cuídate tú!', '¡Hasta pronto, Lyss!'],
  ),
  3: pages(
    ['¡Tercer grado! Ya dejaste atrás el nivel principiante.\n\nDesde ahora tu nivel es intermedio.', '¡Qué bien se siente!'],
    [
      '¡Y con razón! La mayoría nunca llega tan lejos.\n\nLas palabras se alargan y los maestros se ponen más estrictos.',
      'No les temo a las palabras largas.',
    ],
    ['¿Sabes? Al principio no creía que llegaras a volver a casa.\n\nAhora empiezo a creerlo.', 'Gracias, Lyss.'],
    [
      '¡Ay, mira el sol! Tengo que estar en el pueblo antes de que oscurezca.\n\nDe noche el bosque es de las bestias.',
      '¡Entonces date prisa!',
    ],
  ),
  4: pages(
    ['¡Cuarto grado! Creo que ya me ganas en fuerza.\n\nNo le digas a nadie que lo dije.', 'Tu secreto está a salvo conmigo.'],
    ['¿Recuerdas tu primer día aquí? Te encontré durmiendo en el bosque, con hojas en el pelo.', 'Tú me diste mi primera bestia.'],
    ['¡Y mírense ahora!\n\nAy … No es nada. Una criatura mítica me golpeó en el camino.', '¡Estás herida! ¿Quién fue?'],
    [
      'Solo vi sus ojos. No te preocupes, he pasado por cosas peores.\n\nSigue aprendiendo. ¡Quizá un día la tengas enfrente!',
      'Sabré qué hacer.',
    ],
  ),
  5: pages(
    ['Así que tú vienes de allá abajo. Soy Liam, un amigo de Lyss.\n\n¡Felicidades por el quinto grado!', '¡Gracias! ¿Dónde está Lyss?'],
    ['Por eso vine. Su herida no sanó.\n\nEstá muy enferma y pregunta por ti.', '¡Tengo que verla enseguida!'],
    [
      'Está en el pueblo. Visítala, por favor.\n\nUn amigo y una buena historia curan más que cualquier medicina.',
      'Ya conozco algunas buenas historias.',
    ],
    [
      'Entonces cuéntaselas en su idioma. Estará orgullosa de ti.\n\nTengo que volar de vuelta a la ciudad flotante. ¡Adiós!',
      '¡Adiós, Liam!',
    ],
  ),
  6: pages(
    ['¡Mira quién está otra vez de pie!\n\nY mira quién pasó el sexto grado. Ahora tu nivel es avanzado.', '¡Qué alegría que estés bien!'],
    ['Fueron tus historias. Todavía confundes una que otra palabra, ¡pero me reí tanto que se me olvidó estar enferma!', '¿Qué palabras?'],
    ['No te lo diré. ¡Estudia y lo descubrirás!\n\nDe aquí en adelante todo es más difícil.', 'Entonces estudiaré más.'],
    [
      'Entrena también para la arena. Allí muestras lo que saben hacer tú y tu bestia.\n\n¡Yo estaré mirando desde las gradas!',
      'Te buscaré allí.',
    ],
  ),
  7: pages(
    ['¡Séptimo grado! ¿Notas cómo te mira la gente del pueblo?', 'Hablan en voz baja. ¿Por qué?'],
    ['¡Todos conocen ya tu nombre!\n\nEl panadero le puso el de tu bestia a un pastel.', '¿Está rico?'],
    [
      'Es tan dulce como tu bestia, e igual de duro de cortar.\n\nPero los pasteles se olvidan. El nombre de verdad se gana en la arena.',
      '¿Qué tiene de especial?',
    ],
    [
      'Es la mayor competencia de la isla.\n\nA quien le va bien allí lo conocen en todas partes, hasta en la ciudad flotante.',
      '¿Hasta el Director?',
    ],
    ['Él más que nadie. Nunca se pierde una temporada.\n\n¡Así que dale algo que ver!', '¡Me verá!'],
  ),
  8: pages(
    ['Llegó el momento. ¡El último grado!\n\nTres maestros más y habrás terminado la Institución.', 'Casi no puedo creerlo.'],
    ['Yo sí. Se lo dije a todos desde el primer día.\n\nBueno … desde el tercero.', '¿Qué viene después?'],
    ['La gloria, si la quieres. El mayor honor es terminar una temporada de la arena en primer lugar.', '¿Y entonces qué pasa?'],
    [
      'Tu nombre entra en el salón de la fama y se queda allí para siempre.\n\nTambién se recuerda a los lugares dos y tres.',
      'Quiero estar en ese salón.',
    ],
    ['Entonces ya sabes qué hacer. Gana tu grado, gana tus batallas y nunca dejes de aprender.', '¡Allá voy!'],
  ),
}
