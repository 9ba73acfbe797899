/** What is said in the scenes of the story, for the players of "English for Spanish speakers". */
export const spanishStory: Readonly<Record<string, string>> = {
  // Grade 1
  'They let you in! You belong to the Institution now.\n\nDo you know that nobody from below has ever done that?':
    '¡Te dejaron entrar! Ya eres parte de la Institución.\n\n¿Sabes que nadie de abajo lo había logrado nunca?',
  'Really? I am the first one?': '¿De verdad? ¿Nadie más?',
  'The very first! Everybody wants to see you.\n\nEverybody but the Director. He only meets those who graduate.':
    '¡Nadie antes que tú! Todos quieren verte.\n\nTodos menos el Director. Él solo recibe a quienes se gradúan.',
  'Then I will graduate.': 'Entonces me voy a graduar.',
  'I like that! Look, the Institution has gifts for you: books for the library, and a trap.':
    '¡Así me gusta! Mira, la Institución tiene regalos para ti: libros para la biblioteca y una trampa.',
  'What do I do with a trap?': '¿Qué hago con una trampa?',
  'You catch a beast with it! Open the map, explore an area, and see who lives there.\n\nBe careful, some of them bite.':
    '¡Atrapar una bestia! Abre el mapa, explora una zona y mira quién vive allí.\n\nTen cuidado, que algunas muerden.',
  'My beast bites, too!': '¡Mi bestia también muerde!',

  // Grade 2
  'You passed grade one!\n\nUp in the floating city they talk about nothing else.':
    '¡Pasaste el grado uno!\n\nArriba, en la ciudad flotante, no se habla de otra cosa.',
  'What do they say?': '¿Y qué dicen?',
  'That you learn faster than we thought. They even sent you another trap.\n\nFind a friend for your beast with it!':
    'Que aprendes más rápido de lo que pensábamos. Hasta te mandaron otra trampa.\n\n¡Búscale con ella una amiga a tu bestia!',
  'Good idea. And the Director?': 'Buena idea. ¿Y el Director?',
  'Who knows? Maybe you will really meet him one day.\n\nThere is no man on the island with more power.':
    '¿Quién sabe? Quizá algún día lo conozcas de verdad.\n\nNo hay hombre más poderoso en la isla.',
  'He can tell me how to get home.': 'Él puede decirme cómo volver a casa.',
  'Maybe he can. But first comes grade two!\n\nI have to go now. Take care of your beast, and of yourself!':
    'Quizá sí. ¡Pero primero viene el grado dos!\n\nAhora tengo que irme. ¡Cuida a tu bestia y cuídate tú!',
  'See you soon, Lyss!': '¡Hasta pronto, Lyss!',

  // Grade 3
  'Grade three! You are not a beginner any more.\n\nFrom now on you are an intermediate student.':
    '¡Grado tres! Ya dejaste atrás lo más básico.\n\nDesde hoy estás en el nivel intermedio.',
  'It feels good!': '¡Qué bien se siente!',
  'It should! Most students never come this far.\n\nThe words get longer and the teachers get stricter.':
    '¡Disfrútalo! La mayoría nunca llega tan lejos.\n\nLas palabras se vuelven más largas y los maestros, más estrictos.',
  'I am not afraid of long words.': 'No me asustan las palabras largas.',
  'You know, at first I did not believe that you would ever get home.\n\nNow I am beginning to believe it.':
    '¿Sabes? Al principio no creía que pudieras volver a casa.\n\nAhora empiezo a creerlo.',
  'Thank you, Lyss.': 'Gracias, Lyss.',
  'Oh, look at the sun! I have to be back in town before it is dark.\n\nAt night the forest belongs to the beasts.':
    '¡Ay, mira el sol! Tengo que llegar al pueblo antes de que oscurezca.\n\nDe noche, el bosque es de las bestias.',
  'Hurry up, then!': '¡Date prisa, entonces!',

  // Grade 4
  'Grade four! I think you are stronger than I am now.\n\nDo not tell anybody that I said so.':
    '¡Grado cuatro! Creo que ya tienes más fuerza que yo.\n\nNo le cuentes a nadie que te lo dije.',
  'Your secret is safe with me.': 'Tu secreto está a salvo conmigo.',
  'Do you remember your first day here? I found you asleep in the forest, with leaves in your hair.':
    '¿Recuerdas tu primer día aquí? Te encontré durmiendo en el bosque, con hojas en el pelo.',
  'You gave me my first beast.': 'Me diste mi primera bestia.',
  'And look at the two of you today!\n\nOuch … It is nothing. A mythical creature hit me on the way here.':
    '¡Y mírense ahora los dos!\n\nAy… No es nada. Una criatura mítica me golpeó de camino aquí.',
  'You are hurt! Who did that?': '¡Estás herida! ¿Quién fue?',
  'I only saw its eyes. Do not worry, I have had worse.\n\nGo on learning. One day you may have to face it!':
    'Solo le vi los ojos. No te preocupes, he pasado por cosas peores.\n\nSigue aprendiendo. ¡Quizá un día tengas que enfrentarla!',
  'I will be ready.': 'Aquí la espero.',

  // Grade 5
  'So you are the one from below. I am Liam, a friend of Lyss.\n\nCongratulations on grade five!':
    'Así que tú vienes de abajo. Soy Liam, un amigo de Lyss.\n\n¡Felicidades por el grado cinco!',
  'Thank you! Where is Lyss?': '¡Gracias! ¿Dónde está Lyss?',
  'That is why I am here. Her wound did not heal.\n\nShe is very ill, and she is asking for you.':
    'Por eso vine. Su herida no sanó.\n\nEstá muy enferma y pregunta por ti.',
  'I must see her at once!': '¡Tengo que verla ahora mismo!',
  'She is in town. Please visit her.\n\nA friend and a good story are better than any medicine.':
    'Está en el pueblo. Visítala, por favor.\n\nUna amistad y una buena historia curan más que cualquier medicina.',
  'I know a few good stories now.': 'Ya me sé algunas buenas historias.',
  'Then tell them in her language. She will be proud of you.\n\nI have to fly back to the floating city. Farewell!':
    'Entonces cuéntaselas en su idioma. Se va a sentir orgullosa de ti.\n\nYo debo volar de vuelta a la ciudad flotante. ¡Adiós!',
  'Farewell, Liam!': '¡Adiós, Liam!',

  // Grade 6
  'Look who is on her feet again!\n\nAnd look who has passed grade six. You are an advanced student now.':
    '¡Mira quién está de pie otra vez!\n\nY mira quién pasó el grado seis. Ya estás en el nivel avanzado.',
  'I am so glad that you are well!': '¡Qué alegría que estés bien!',
  'It was your stories. You still mix up a word or two, but I laughed so much that I forgot to be ill!':
    'Fueron tus historias. Todavía confundes una que otra palabra, ¡pero me reí tanto que se me olvidó estar enferma!',
  'Which words?': '¿Qué palabras?',
  'I will not tell. Study, and you will find out!\n\nFrom here on everything gets harder.':
    'No te lo digo. ¡Estudia y lo descubrirás!\n\nDe aquí en adelante todo es más difícil.',
  'Then I will study harder.': 'Entonces estudiaré más.',
  'Train for the arena, too. That is where you show what you and your beast can do.\n\nI will be watching from the stands!':
    'Entrena también para la arena. Allí se ve de qué son capaces tú y tu bestia.\n\n¡Yo los estaré mirando desde las gradas!',
  'I will look for you there.': 'Allí te buscaré.',

  // Grade 7
  'Grade seven! Do you notice how people look at you in town?': '¡Grado siete! ¿Notas cómo te mira la gente en el pueblo?',
  'They are whispering. Why?': 'Están murmurando. ¿Por qué?',
  'You are becoming famous!\n\nThe baker has named a cake after your beast.':
    '¡Tu fama crece cada día!\n\nEl panadero le puso a un pastel el nombre de tu bestia.',
  'Is it good?': '¿Y está rico?',
  'It is as sweet as your beast, and just as hard to cut.\n\nBut cakes are forgotten. A real name is made in the arena.':
    'Es tan dulce como tu bestia, e igual de duro.\n\nPero los pasteles se olvidan. La fama de verdad se gana en la arena.',
  'What is so special about it?': '¿Qué tiene de especial?',
  'It is the greatest competition on the island.\n\nWhoever is good there is known everywhere, up to the floating city.':
    'Es la competencia más grande de la isla.\n\nA quien lucha bien allí lo conocen en todas partes, hasta en la ciudad flotante.',
  'Even to the Director?': '¿Hasta el Director?',
  'To him above all. He never misses a season.\n\nSo give him something to see!':
    'Él más que nadie. No se pierde ninguna temporada.\n\n¡Así que dale algo que ver!',
  'He will see me!': '¡Me va a ver!',

  // Grade 8
  'This is it. The final grade!\n\nThree more teachers, and you have finished the Institution.':
    'Llegó el momento. ¡El último grado!\n\nTres maestros más y habrás terminado la Institución.',
  'I can hardly believe it.': 'Casi no lo puedo creer.',
  'I can. I told everybody so from the first day.\n\nWell … from the third.':
    'Yo sí. Se lo dije a todos desde el primer día.\n\nBueno… desde el tercero.',
  'What comes after it?': '¿Y qué viene después?',
  'Glory, if you want it. The highest honour is to finish a season of the arena in first place.':
    'La gloria, si la quieres. El mayor honor es terminar una temporada de la arena en el primer puesto.',
  'What happens then?': '¿Qué pasa entonces?',
  'Your name goes into the hall of fame, and it stays there for ever.\n\nThe second and the third are remembered, too.':
    'Tu nombre entra en el Salón de la Fama y se queda allí para siempre.\n\nTambién se recuerda al segundo y al tercero.',
  'I want to be in that hall.': 'Quiero estar en ese salón.',
  'Then you know what to do. Win your grade, win your battles, and never stop learning.':
    'Entonces ya sabes qué hacer. Gana tu grado, gana tus batallas y nunca dejes de aprender.',
  'Here I go!': '¡Allá voy!',

  // Graduation
  'You did it. You graduated from the Institution!\n\nI am sorry, I have something in my eye.':
    'Lo lograste. ¡Te graduaste de la Institución!\n\nPerdona, se me metió algo en el ojo.',
  'I could not do it without you.': 'Sin ti no habría podido.',
  'Now the whole island is open to you: the exams, the League and the arena.\n\nYou will not be bored.':
    'Ahora toda la isla está abierta para ti: los exámenes, la Liga y la arena.\n\nNo te vas a aburrir.',
  'And the Director?': '¿Y el Director?',
  'He sent a message! Listen: "Walk down Brightway Road, to its end in the south.\n\nThere I will tell you the secret of the way home."':
    '¡Mandó un mensaje! Escucha: "Sigue el Camino de Brightway hasta el final, en el sur.\n\nAllí te contaré el secreto para volver a casa".',
  'Why so far away?': '¿Por qué tan lejos?',
  'Because the road is full of legendary beasts. Only the best ever get through.\n\nHe wants to see whether you are one of them.':
    'Porque el camino está lleno de bestias legendarias. Solo pasan los mejores.\n\nQuiere ver si tú también puedes.',
  'I will start today.': 'Empiezo hoy mismo.',
  'Before you go, may I ask you for something?\n\nIf you like our island, leave a review in the app store. It helps others to find us.':
    'Antes de que te vayas, ¿puedo pedirte algo?\n\nSi te gusta nuestra isla, deja una reseña en la tienda de apps. Así otros nos encuentran.',
  'I will think of it!': '¡Lo tendré en cuenta!',
  'And tell your friends and your teachers about us.\n\nNow go. The road is waiting for you!':
    'Y cuéntales de nosotros a tus amigos y maestros.\n\nAhora ve. ¡El camino te espera!',
  'Goodbye, Lyss!': '¡Adiós, Lyss!',

  // Brightway Road
  'There you are! Ten legendary beasts behind you already.\n\nYou are faster than I was.':
    '¡Aquí estás! Ya dejaste atrás diez bestias legendarias.\n\nVas más rápido que yo.',
  'Are you walking this road, too?': '¿Tú también sigues este camino?',
  'I try to. The beasts of the south are like no others.\n\nTrap one if you can, and you will see.':
    'Lo intento. Las bestias del sur no se parecen a ninguna otra.\n\nAtrapa una si puedes, y verás.',
  'I will keep a trap ready.': 'Tendré lista una trampa.',
  'Have you played online lately? After this road, the other players will seem easy to you.':
    '¿Has jugado en línea últimamente? Después de este camino, los demás jugadores te parecerán fáciles.',
  'I will try it out!': '¡Voy a probar!',
  'They say that the Director waits at level 100.\n\nNobody knows for sure. Nobody came back to tell.':
    'Dicen que el Director espera en el nivel 100.\n\nNadie lo sabe con certeza. Nadie volvió para contarlo.',
  'Then I will be the first.': 'Entonces yo volveré para contarlo.',
  'Wait for me! You walk so fast …\n\nI found something out about the Director.':
    '¡Espérame! Caminas tan rápido…\n\nDescubrí algo sobre el Director.',
  'Tell me!': '¡Cuéntame!',
  'It is about his beast. He rides a Golden Pegasus!\n\nIt is the rarest beast of all.':
    'Es sobre su bestia. ¡Monta un Pegaso Dorado!\n\nEs la bestia más rara de todas.',
  'Has anybody ever beaten it?': '¿Alguien lo ha vencido alguna vez?',
  'Not that I know of. So take your time, and make your beasts strong.':
    'Que yo sepa, no. Así que tómate tu tiempo y fortalece a tus bestias.',
  'Are you coming with me?': '¿Vienes conmigo?',
  'I wish I could. But from here on the road is too dangerous for me.\n\nI have to turn back.':
    'Ojalá pudiera. Pero de aquí en adelante el camino es demasiado peligroso para mí.\n\nTengo que regresar.',
  'You have come so far with me.': 'Llegaste muy lejos conmigo.',
  'Promise me one thing. When you are famous, or back home, do not forget me.':
    'Prométeme una cosa: cuando tengas fama, o estés en casa, no me olvides.',
  'I will never forget you. I promise!': 'Nunca te olvidaré. ¡Lo prometo!',
  'Fifty levels! You are half way to the Director.\n\nSit down for a moment. You have earned it.':
    '¡Cincuenta niveles! Estás a mitad de camino hacia el Director.\n\nSiéntate un momento. Te lo ganaste.',
  'My feet agree with you.': 'Mis pies piensan lo mismo.',
  'The second half is harder than the first. You will need better beasts.\n\nLook for the rare ones, and trap them.':
    'La segunda mitad es más dura que la primera. Necesitarás mejores bestias.\n\nBusca las raras y atrápalas.',
  'I know some good places.': 'Conozco unos buenos lugares.',
  'And be kind to them. Feed them, pet them, let them fight.\n\nA loyal beast does things that no other can do.':
    'Y trátalas con cariño. Aliméntalas, acarícialas, déjalas luchar.\n\nUna bestia leal hace cosas que ninguna otra puede.',
  'Mine even sleeps on my feet.': 'La mía hasta duerme sobre mis pies.',
  'Then you have nothing to fear! Well, almost nothing.\n\nThere is still me.':
    '¡Entonces no tienes nada que temer! Bueno, casi nada.\n\nTodavía quedo yo.',
  'You?': '¿Tú?',
  'I am going back to the road. Let us see who gets to the Director first!':
    'Yo vuelvo al camino. ¡A ver quién llega antes con el Director!',
  'You are on!': '¡Acepto!',
  'Seventy-five down, twenty-five to go.\n\nYou have won our race, you know.':
    'Van setenta y cinco, faltan veinticinco.\n\nYa ganaste nuestra carrera, ¿sabes?',
  'Do you give up?': '¿Te rindes?',
  'I have to. The last beast almost had me for breakfast.\n\nThe road has become too dangerous for me.':
    'No me queda otra. La última bestia casi me desayuna.\n\nEl camino ya es demasiado peligroso para mí.',
  'I am glad that you are safe.': 'Me alegra que estés a salvo.',
  'Nobody I know has ever come as far as you.\n\nNow it is only you, your beasts and the Director.':
    'No conozco a nadie que haya llegado tan lejos.\n\nAhora solo quedan tú, tus bestias y el Director.',
  'I will greet him from you.': 'Le daré saludos tuyos.',
  'Do that! And when you are back, fight in the arena.\n\nI hope to watch you there, with a big bag of nuts.':
    '¡Hazlo! Y cuando vuelvas, lucha en la arena.\n\nEspero verte allí, con una gran bolsa de maní.',
  'I will save you a seat!': '¡Te guardaré un lugar!',

  // The Director
  'So you have come. I have followed you since the day you fell from the sky.\n\nYou speak our language well.':
    'Así que llegaste. Te sigo desde el día en que caíste del cielo.\n\nHablas bien nuestro idioma.',
  'You have been watching me?': '¿Me estabas observando?',
  'Every lesson and every battle. I had to know who you are.\n\nThe secret that you want could put every beast of this island in danger.':
    'En cada lección y en cada batalla. Tenía que saber quién eres.\n\nEl secreto que buscas podría poner en peligro a todas las bestias de esta isla.',
  'I would never harm a beast.': 'Jamás le haría daño a una bestia.',
  'Those are words, and words are easy for you now.\n\nShow me. I will tell the secret only to somebody who can beat me.':
    'Son palabras, y las palabras ya te resultan fáciles.\n\nDemuéstramelo. Solo le contaré el secreto a quien pueda vencerme.',
  'And if I lose?': '¿Y si pierdo?',
  'Then you come back and try again. That is how one learns.\n\nAre you ready?':
    'Entonces vuelves y lo intentas otra vez. Así se aprende.\n\n¿Empezamos?',
  'I am ready!': '¡Empecemos!',
  'In all these years nobody has ever beaten me.\n\nMy Pegasus bows to you, and so do I.':
    'En todos estos años nadie me había vencido.\n\nMi pegaso se inclina ante ti, y yo también.',
  'It was a great battle.': 'Fue una gran batalla.',
  'You have earned the secret. Come closer.\n\nThere is a way home, and it leads through the sky.':
    'Te ganaste el secreto. Acércate.\n\nHay un camino a casa, y pasa por el cielo.',
  'Through the sky?': '¿Por el cielo?',
  'Only a Golden Pegasus can carry you below. No other beast flies so far.':
    'Solo un Pegaso Dorado puede llevarte abajo. Ninguna otra bestia vuela tan lejos.',
  'Can I borrow yours?': '¿Me prestas el tuyo?',
  'I wish it were so easy. A Golden Pegasus bonds with one person only, and for life.\n\nYou must find your own.':
    'Ojalá fuera tan fácil. Un Pegaso Dorado se une a una sola persona, y para toda la vida.\n\nDebes encontrar el tuyo.',
  'Where do I find it?': '¿Dónde lo encuentro?',
  'Nobody finds it. It shows itself, and only to somebody who has trapped every kind of beast on the island.':
    'Nadie lo encuentra. Se muestra él, y solo a quien ha atrapado todos los tipos de bestias de la isla.',
  'Every kind? That is a lot of traps.': '¿Todos? Son muchas trampas.',
  'And a lot of words to learn on the way.\n\nTake your time. The island is a good place to be.':
    'Y muchas palabras que aprender en el camino.\n\nTómate tu tiempo. En la isla se vive bien.',
  'It is. I have friends here.': 'Es verdad. Aquí tengo amigos.',
  'I hope to be one of them. And I want a rematch!\n\nWe will meet in the arena.':
    'Espero ser uno de ellos. ¡Y quiero la revancha!\n\nNos veremos en la arena.',
  'See you there, Director!': '¡Allí nos vemos, Director!',
}
