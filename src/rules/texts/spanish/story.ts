/** What is said in the scenes of the story, for the players of "English for Spanish speakers". */
export const spanishStory: Readonly<Record<string, string>> = {
  // 1
  'They let you in! You belong to the Institution now.\n\nDo you know that nobody from below has ever done that?':
    '¡Te dejaron entrar! Ahora eres parte de la Institución.\n\n¿Sabes que nadie de allá abajo lo había logrado?',
  'The very first! Everybody wants to see you.\n\nEverybody but the Director. He only meets those who graduate.':
    '¡Nadie! Todos quieren verte.\n\nTodos menos el Director. Él solo recibe a quienes se gradúan.',
  'I like that! Look, the Institution has gifts for you: books for the library, and a trap.':
    '¡Así me gusta! Mira, la Institución te manda regalos: libros para la biblioteca y una trampa.',
  'You catch a beast with it! Open the map, explore an area, and see who lives there.\n\nBe careful, some of them bite.':
    '¡Con ella atrapas una bestia! Abre el mapa, explora una zona y mira quién vive allí.\n\nTen cuidado, algunas muerden.',
  // 2
  'You passed grade one!\n\nUp in the floating city they talk about nothing else.':
    '¡Pasaste el primer grado!\n\nAllá arriba, en la Ciudad Flotante, no se habla de otra cosa.',
  'That you learn faster than we thought. They even sent you another trap.\n\nFind a friend for your beast with it!':
    'Que aprendes más rápido de lo que pensábamos. Hasta te mandaron otra trampa.\n\n¡Búscale con ella un amigo a tu bestia!',
  'Who knows? Maybe you will really meet him one day.\n\nThere is no man on the island with more power.':
    '¿Quién sabe? Quizá un día lo conozcas de verdad.\n\nNo hay en la isla nadie con más poder.',
  'Maybe he can. But first comes grade two!\n\nI have to go now. Take care of your beast, and of yourself!':
    'Quizá pueda. ¡Pero primero viene el segundo grado!\n\nTengo que irme. ¡Cuida a tu bestia, y cuídate tú!',
  // 3
  'Grade three! You are not a beginner any more.\n\nFrom now on you are an intermediate student.':
    '¡Tercer grado! Ya dejaste atrás el nivel principiante.\n\nDesde ahora tu nivel es intermedio.',
  'It should! Most students never come this far.\n\nThe words get longer and the teachers get stricter.':
    '¡Y con razón! La mayoría nunca llega tan lejos.\n\nLas palabras se alargan y los maestros se ponen más estrictos.',
  'You know, at first I did not believe that you would ever get home.\n\nNow I am beginning to believe it.':
    '¿Sabes? Al principio no creía que llegaras a volver a casa.\n\nAhora empiezo a creerlo.',
  'Oh, look at the sun! I have to be back in town before it is dark.\n\nAt night the forest belongs to the beasts.':
    '¡Ay, mira el sol! Tengo que estar en el pueblo antes de que oscurezca.\n\nDe noche el bosque es de las bestias.',
  // 4
  'Grade four! I think you are stronger than I am now.\n\nDo not tell anybody that I said so.':
    '¡Cuarto grado! Creo que ya me ganas en fuerza.\n\nNo le digas a nadie que lo dije.',
  'Do you remember your first day here? I found you asleep in the forest, with leaves in your hair.':
    '¿Recuerdas tu primer día aquí? Te encontré durmiendo en el bosque, con hojas en el pelo.',
  'And look at the two of you today!\n\nOuch … It is nothing. A mythical creature hit me on the way here.':
    '¡Y mírense ahora!\n\nAy… No es nada. Una criatura mítica me golpeó en el camino.',
  'I only saw its eyes. Do not worry, I have had worse.\n\nGo on learning. One day you may have to face it!':
    'Solo vi sus ojos. No te preocupes, he pasado por cosas peores.\n\nSigue aprendiendo. ¡Quizá un día la tengas enfrente!',
  // 5
  'So you are the one from below. I am Liam, a friend of Lyss.\n\nCongratulations on grade five!':
    'Así que tú vienes de allá abajo. Soy Liam, un amigo de Lyss.\n\n¡Felicidades por el quinto grado!',
  'That is why I am here. Her wound did not heal.\n\nShe is very ill, and she is asking for you.':
    'Por eso vine. Su herida no sanó.\n\nEstá muy enferma y pregunta por ti.',
  'She is in town. Please visit her.\n\nA friend and a good story are better than any medicine.':
    'Está en el pueblo. Visítala, por favor.\n\nUn amigo y una buena historia curan más que cualquier medicina.',
  'Then tell them in her language. She will be proud of you.\n\nI have to fly back to the floating city. Farewell!':
    'Entonces cuéntaselas en su idioma. Estará orgullosa de ti.\n\nTengo que volar de vuelta a la Ciudad Flotante. ¡Adiós!',
  // 6
  'Look who is on her feet again!\n\nAnd look who has passed grade six. You are an advanced student now.':
    '¡Mira quién está otra vez de pie!\n\nY mira quién pasó el sexto grado. Ahora tu nivel es avanzado.',
  'It was your stories. You still mix up a word or two, but I laughed so much that I forgot to be ill!':
    'Fueron tus historias. Todavía confundes una que otra palabra, ¡pero me reí tanto que se me olvidó estar enferma!',
  'I will not tell. Study, and you will find out!\n\nFrom here on everything gets harder.':
    'No te lo diré. ¡Estudia y lo descubrirás!\n\nDe aquí en adelante todo es más difícil.',
  'Train for the arena, too. That is where you show what you and your beast can do.\n\nI will be watching from the stands!':
    'Entrena también para la arena. Allí muestras lo que saben hacer tú y tu bestia.\n\n¡Yo estaré mirando desde las gradas!',
  // 7
  'Grade seven! Do you notice how people look at you in town?': '¡Séptimo grado! ¿Notas cómo te mira la gente del pueblo?',
  'You are becoming famous!\n\nThe baker has named a cake after your beast.':
    '¡Todos conocen ya tu nombre!\n\nEl panadero le puso el de tu bestia a un pastel.',
  'It is as sweet as your beast, and just as hard to cut.\n\nBut cakes are forgotten. A real name is made in the arena.':
    'Es tan dulce como tu bestia, e igual de duro de cortar.\n\nPero los pasteles se olvidan. El nombre de verdad se gana en la arena.',
  'It is the greatest competition on the island.\n\nWhoever is good there is known everywhere, up to the floating city.':
    'Es la mayor competencia de la isla.\n\nA quien le va bien allí lo conocen en todas partes, hasta en la Ciudad Flotante.',
  'To him above all. He never misses a season.\n\nSo give him something to see!':
    'Él más que nadie. Nunca se pierde una temporada.\n\n¡Así que dale algo que ver!',
  // 8
  'This is it. The final grade!\n\nThree more teachers, and you have finished the Institution.':
    'Llegó el momento. ¡El último grado!\n\nTres maestros más y habrás terminado la Institución.',
  'I can. I told everybody so from the first day.\n\nWell … from the third.':
    'Yo sí. Se lo dije a todos desde el primer día.\n\nBueno… desde el tercero.',
  'Glory, if you want it. The highest honor is to finish a season of the arena in first place.':
    'La gloria, si la quieres. El mayor honor es terminar una temporada de la arena en primer lugar.',
  'Your name goes into the hall of fame, and it stays there forever.\n\nThe second and the third are remembered, too.':
    'Tu nombre entra en el salón de la fama y se queda allí para siempre.\n\nTambién se recuerda al segundo y al tercer lugar.',
  'Then you know what to do. Win your grade, win your battles, and never stop learning.':
    'Entonces ya sabes qué hacer. Gana tu grado, gana tus batallas y nunca dejes de aprender.',
  // L1
  'You did it. You graduated from the Institution!\n\nI am sorry, I have something in my eye.':
    '¡Lo lograste! ¡Te graduaste de la Institución!\n\nPerdón, me entró algo en el ojo.',
  'Now the whole island is open to you: the exams, the League and the arena.\n\nYou will not be bored.':
    'Ahora toda la isla está abierta para ti: los exámenes, la Liga y la arena.\n\nNo te vas a aburrir.',
  'He sent a message! Listen: "Walk down Brightway Road, to its end in the south.\n\nThere I will tell you the secret of the way home."':
    '¡Mandó un mensaje! Escucha: "Recorre el Camino de Brightway hasta el final, en el sur.\n\nAllí te contaré el secreto del camino a casa."',
  'Because the road is full of legendary beasts. Only the best ever get through.\n\nHe wants to see whether you are one of them.':
    'Porque el camino está lleno de bestias legendarias. Solo pasa quien de verdad sabe.\n\nQuiere ver si tú también puedes.',
  'Before you go, may I ask you for something?\n\nIf you like our island, leave a review in the app store. It helps others to find us.':
    'Antes de que te vayas, ¿puedo pedirte algo?\n\nSi te gusta nuestra isla, deja una reseña en la tienda de aplicaciones. Así nos encuentran otros.',
  'And tell your friends and your teachers about us.\n\nNow go. The road is waiting for you!':
    'Y cuéntales de nosotros a tus amigos y maestros.\n\nAhora ve. ¡El camino te espera!',
  // L11
  'There you are! Ten legendary beasts behind you already.\n\nYou are faster than I was.':
    '¡Por fin llegas! Ya dejaste atrás diez bestias legendarias.\n\nVas más rápido que yo.',
  'I try to. The beasts of the south are like no others.\n\nTrap one if you can, and you will see.':
    'Lo intento. Las bestias del sur no se parecen a ninguna otra.\n\nAtrapa una si puedes, y verás.',
  'Have you played online lately? After this road, the other players will seem easy to you.':
    '¿Has jugado en línea últimamente? Después de este camino, los demás jugadores te parecerán fáciles.',
  'They say that the Director waits at level 100.\n\nNobody knows for sure. Nobody came back to tell.':
    'Dicen que el Director espera en el nivel 100.\n\nNadie lo sabe con certeza. Nadie ha vuelto para contarlo.',
  // L26
  'Wait for me! You walk so fast …\n\nI found something out about the Director.':
    '¡Espérame! Caminas muy rápido…\n\nDescubrí algo sobre el Director.',
  'It is about his beast. He rides a Golden Pegasus!\n\nIt is the rarest beast of all.':
    'Es sobre su bestia. ¡Monta un pegaso dorado!\n\nEs la bestia más rara de todas.',
  'Not that I know of. So take your time, and make your beasts strong.':
    'Que yo sepa, no. Así que tómate tu tiempo y fortalece a tus bestias.',
  'I wish I could. But from here on the road is too dangerous for me.\n\nI have to turn back.':
    'Ojalá pudiera. Pero desde aquí el camino es demasiado peligroso para mí.\n\nTengo que volver.',
  'Promise me one thing. When you are famous, or back home, do not forget me.':
    'Prométeme una cosa. Cuando tengas fama, o estés de vuelta en casa, no me olvides.',
  // L51
  'Fifty levels! You are halfway to the Director.\n\nSit down for a moment. You have earned it.':
    '¡Cincuenta niveles! Ya vas a mitad de camino hacia el Director.\n\nSiéntate un momento. Te lo has ganado.',
  'The second half is harder than the first. You will need better beasts.\n\nLook for the rare ones, and trap them.':
    'La segunda mitad es más difícil que la primera. Vas a necesitar mejores bestias.\n\nBusca las raras y atrápalas.',
  'And be kind to them. Feed them, pet them, let them fight.\n\nA loyal beast does things that no other can do.':
    'Y trátalas con cariño. Dales de comer, acarícialas, déjalas luchar.\n\nUna bestia leal hace cosas que ninguna otra puede.',
  'Then you have nothing to fear! Well, almost nothing.\n\nThere is still me.':
    '¡Entonces no tienes nada que temer! Bueno, casi nada.\n\nTodavía quedo yo.',
  'I am going back to the road. Let us see who gets to the Director first!': 'Vuelvo al camino. ¡A ver quién llega primero al Director!',
  // L76
  'Seventy-five down, twenty-five to go.\n\nYou have won our race, you know.':
    'Setenta y cinco hechos, faltan veinticinco.\n\n¿Sabes que ganaste nuestra carrera?',
  'I have to. The last beast almost had me for breakfast.\n\nThe road has become too dangerous for me.':
    'Tengo que rendirme. La última bestia casi me desayuna.\n\nEl camino se ha vuelto demasiado peligroso para mí.',
  'Nobody I know has ever come as far as you.\n\nNow it is only you, your beasts and the Director.':
    'Nadie que yo conozca ha llegado tan lejos como tú.\n\nAhora solo quedan tú, tus bestias y el Director.',
  'Do that! And when you are back, fight in the arena.\n\nI hope to watch you there, with a big bag of nuts.':
    '¡Hazlo! Y cuando vuelvas, lucha en la arena.\n\nEspero verte allí, con una bolsa grande de nueces.',
  // L100
  'So you have come. I have followed you since the day you fell from the sky.\n\nYou speak our language well.':
    'Así que has venido. Te he seguido desde el día en que caíste del cielo.\n\nHablas bien nuestro idioma.',
  'Every lesson and every battle. I had to know who you are.\n\nThe secret that you want could put every beast of this island in danger.':
    'Cada lección y cada batalla. Tenía que saber quién eres.\n\nEl secreto que buscas podría poner en peligro a todas las bestias de la isla.',
  'Those are words, and words are easy for you now.\n\nShow me. I will tell the secret only to somebody who can beat me.':
    'Esas son palabras, y las palabras ya te resultan fáciles.\n\nDemuéstramelo. Solo le contaré el secreto a quien pueda vencerme.',
  'Then you come back and try again. That is how one learns.\n\nAre you ready?':
    'Entonces vuelves y lo intentas otra vez. Así se aprende.\n\n¿Empezamos?',
  // L101
  'In all these years nobody has ever beaten me.\n\nMy Pegasus bows to you, and so do I.':
    'En todos estos años nadie me había vencido.\n\nMi pegaso se inclina ante ti, y yo también.',
  'You have earned the secret. Come closer.\n\nThere is a way home, and it leads through the sky.':
    'Te has ganado el secreto. Acércate.\n\nHay un camino a casa, y pasa por el cielo.',
  'Only a Golden Pegasus can carry you below. No other beast flies so far.':
    'Solo un pegaso dorado puede llevarte abajo. Ninguna otra bestia vuela tan lejos.',
  'I wish it were so easy. A Golden Pegasus bonds with one person only, and for life.\n\nYou must find your own.':
    'Ojalá fuera tan fácil. Un pegaso dorado se une a una sola persona, y para toda la vida.\n\nTienes que encontrar el tuyo.',
  'Nobody finds it. It shows itself, and only to somebody who has trapped every kind of beast on the island.':
    'Nadie lo encuentra. Se muestra él, y solo a quien ha atrapado todas las clases de bestias de la isla.',
  'And a lot of words to learn on the way.\n\nTake your time. The island is a good place to be.':
    'Y muchas palabras que aprender en el camino.\n\nTómate tu tiempo. Se está bien en la isla.',
  'I hope to be one of them. And I want a rematch!\n\nWe will meet in the arena.':
    'Espero ser uno de ellos. ¡Y quiero la revancha!\n\nNos veremos en la arena.',
}
