import type { Talks } from './talkRecords'

const bye = '¡Adiós! / Hasta luego / Chao / Chau / Hasta pronto / Nos vemos'
const fineAndYou =
  'Bien, ¿y tú? / Bien, ¿y usted? / Bien, ¿y vos? / Bien, gracias, ¿y tú? / Bien, ¿cómo estás? / Genial, ¿y tú? / Excelente, ¿y tú?'
const andYou = '¿Y tú? / ¿Y usted? / ¿Y vos?'
const welcome = 'De nada. / No hay de qué / Por nada / Con gusto / Con mucho gusto'

export const spanish: Talks = {
  lyss: [
    [
      ['¡Hola! Soy Lyss.', '¡Hola!'],
      ['¿Cómo estás?', fineAndYou],
      ['¡Muy bien, gracias!', '¿De dónde eres? / ¿De dónde es usted? / ¿De dónde sos?'],
      ['Soy de Quillmere. ¿Y tú?', 'Soy de', 'España.'],
      ['¡Qué país tan bonito!', '¿Cuántos años tienes? / ¿Qué edad tienes? / ¿Cuántos años tenés?'],
      ['Tengo dieciséis años. Y tú, ¿cuántos años tienes?', 'Tengo', '20 años.'],
      ['Ahora tengo que ir a casa. ¡Hasta luego!', bye],
    ],
    [
      ['¡Buenos días!', '¡Buenos días! / Buen día / Hola'],
      ['¿Qué haces hoy?', 'Nada, ¿y tú? / Nada, ¿y usted? / Nada, ¿y vos?'],
      ['Uy, yo estoy muy ocupada.', '¿Qué haces? / ¿Qué estás haciendo? / ¿Qué hacés?'],
      ['Estoy aprendiendo los nombres de todas las bestias.', 'Yo también.'],
      [
        '¡Mira, mi vestido es nuevo!',
        'Tu vestido es muy bonito. / Tu vestido es muy lindo / Qué bonito vestido / Qué lindo vestido / Me gusta tu vestido / Me encanta tu vestido',
      ],
      ['¡Gracias! Eres muy amable.', welcome],
      ['Tengo que ir a clase. ¡Adiós!', bye],
    ],
    [
      ['¡Buenas noches!', '¡Buenas noches! / Buenas tardes / Hola'],
      ['¿Cómo estás hoy?', fineAndYou],
      [
        '¡Muy bien! Mi bestia ha ganado una batalla.',
        'Me alegro por ti. / Me alegro / Qué bien / Estoy feliz por ti / Estoy contento por ti / Estoy contenta por ti',
      ],
      ['¿Qué te gusta hacer en tu tiempo libre?', 'Me gusta', 'leer y nadar.'],
      ['A mí me gusta jugar con mi bestia.', '¿Cómo se llama tu bestia? / ¿Cuál es el nombre de tu bestia?'],
      ['Se llama Luna. ¿Y la tuya?', 'Mi bestia se llama / Se llama / El nombre de mi bestia es', 'Max.'],
      ['¡Qué nombre tan bonito! ¿Damos un paseo?', 'Tengo que irme. / Me tengo que ir / Tengo que ir / Debo irme / Me voy'],
      ['¡Qué pena! ¡Hasta mañana!', '¡Adiós! / Hasta mañana / Hasta luego / Chao'],
    ],
    [
      ['¡Hola otra vez!', '¡Hola!'],
      ['¿Cómo estás?', 'Más o menos, ¿y tú? / Así así, ¿y tú? / Regular, ¿y tú? / Más o menos, ¿y usted? / Más o menos, ¿y vos?'],
      ['Yo estoy bien. Pero ¿qué te pasa?', 'Estoy perdido. / Estoy perdida / Me he perdido / Me perdí'],
      ['Puedo ayudarte. ¿Qué buscas?', '¿Dónde está / ¿Dónde están / ¿Dónde queda', 'la biblioteca?'],
      ['Sigue todo recto y luego gira a la izquierda.', 'Muchas gracias. / Muchísimas gracias / Gracias'],
      ['No fue nada. ¡Suerte!', bye],
    ],
  ],
  liam: [
    [
      ['¡Hola!', 'Hola, ¿cómo estás? / Hola, ¿qué tal? / Hola, ¿cómo está usted? / Hola, ¿cómo te va?'],
      ['Estoy bien. ¿Y tú?', 'Bien, gracias. / Estoy bien, gracias / Muy bien, gracias'],
      ['Me alegro.', '¿Cómo te llamas? / ¿Cuál es tu nombre? / ¿Cómo se llama usted? / ¿Cómo te llamás?'],
      ['Me llamo Liam. Y tú, ¿cómo te llamas?', 'Me llamo / Mi nombre es / Soy', 'Ana.'],
      ['¡Mucho gusto!', 'Igualmente. / Mucho gusto / El gusto es mío / Encantado / Encantada'],
      ['¿De dónde eres?', 'Soy de', 'Inglaterra.'],
      ['Un día me gustaría ir allí.', andYou],
      ['Yo nací aquí, en una casa llena de bestias.', 'Muy interesante. / Qué interesante'],
      ['Ahora tienen hambre. ¡Adiós!', bye],
    ],
    [
      ['¡Buenas tardes!', 'Buenas tardes, ¿cómo estás? / Buenas tardes, ¿qué tal? / Buenas tardes, ¿cómo está usted?'],
      ['Bien. ¿Y tú?', 'Muy bien, gracias. / Estoy muy bien, gracias'],
      ['¿Te gusta Quillmere?', 'Sí, mucho. / Sí, muchísimo / Sí, me gusta mucho'],
      ['¿Cuántos años tienes?', 'Tengo', '20 años.'],
      [
        '¡Pareces más joven!',
        'Gracias, ¿y cuántos años tienes tú? / Gracias, ¿y cuántos años tienes? / Gracias, ¿y tú cuántos años tienes? / Gracias, ¿cuántos años tienes?',
      ],
      ['Es un secreto. No se lo digo a nadie.', 'Entiendo. / Comprendo / Ya veo'],
      ['¿Sabes dónde está mi bestia?', 'No sé. / No lo sé'],
      ['Entonces tengo que buscarla. ¡Chao!', '¡Chao! / Chau / Adiós / Hasta luego / Nos vemos'],
    ],
    [
      ['¡Buenas noches!', '¡Buenas noches! / Buenas tardes / Hola'],
      [
        '¿Cómo fue tu día?',
        'Relajado, ¿y el tuyo? / Tranquilo, ¿y el tuyo? / Relajante, ¿y el tuyo? / Bien, ¿y el tuyo? / Relajado, ¿y el suyo?',
      ],
      ['Muy largo. ¿Quieres un poco de agua?', 'Sí, gracias. / Sí, por favor / Gracias, sí'],
      ['Te ves fuerte. ¿Qué haces para estar en forma?', 'Camino mucho. / Ando mucho / Paseo mucho'],
      ['Eso es muy sano.', andYou],
      ['Yo entreno con mi bestia todas las mañanas.', 'Interesante.'],
      ['Mañana tenemos una batalla importante.', '¡Buena suerte! / Suerte / Mucha suerte'],
    ],
    [
      ['¡Hola! ¡Qué alegría verte!', '¡Hola, amigo! / Hola, mi amigo'],
      ['¿Cómo estás?', fineAndYou],
      [
        'No muy bien. Me duele el brazo.',
        '¿Qué pasó? / ¿Qué te pasó? / ¿Qué ha pasado? / ¿Qué te ha pasado? / ¿Qué sucedió? / ¿Qué te sucedió? / ¿Qué ocurrió? / ¿Qué te ocurrió? / ¿Qué te pasa?',
      ],
      ['Me caí de un dragón.', '¡Que te mejores! / Que te mejores pronto / Mejórate / Recupérate'],
      ['Gracias. Eres muy amable.', welcome],
    ],
  ],
}
