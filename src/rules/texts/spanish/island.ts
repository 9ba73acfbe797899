/** What is said and written on the island, for the players of "English for Spanish speakers". */
export const spanishTalk: Readonly<Record<string, string>> = {
  // Places
  'A Mysterious Land (East Peak)': 'Una tierra misteriosa (El Pico del Este)',
  'The Beach (Basilisk River)': 'La playa (El Río del Basilisco)',
  'The Farm on the Slope (Cabin)': 'La granja de la ladera (La Cabaña)',

  "Trail's Edge (Institution)": 'El Fin del Sendero (Institución)',

  'The First School (Meadow)': 'La primera escuela (Prado)',
  "King's Path (West)": 'La Senda del Rey (Oeste)',
  "King's Path (East)": 'La Senda del Rey (Este)',

  'Floating City': 'La Ciudad Flotante',

  Institution: 'Institución',
  'Grade 1 Institution': 'Institución, grado 1',
  'Grade 2 Institution': 'Institución, grado 2',
  'Grade 3 Institution': 'Institución, grado 3',
  'Grade 4 Institution': 'Institución, grado 4',
  'Grade 5 Institution': 'Institución, grado 5',
  'Grade 6 Institution': 'Institución, grado 6',
  'Grade 7 Institution': 'Institución, grado 7',
  'Grade 8 Institution': 'Institución, grado 8',

  // Signs and whispers
  'Welcome to Quillmere!': '¡Te damos la bienvenida a Quillmere!',
  'Hello there': 'Hola, hola',
  'Error parsing sign.': 'No se puede leer este letrero.',
  'Beware! Powerful beasts in the area.': '¡Cuidado! Bestias poderosas en la zona.',
  'Institution Road': 'Camino de la Institución',
  'Only graduates may walk Brightway Road. Defeat the 3 teachers of grade 8 to graduate.':
    'Por el Camino de Brightway solo pasan los graduados. Vence a los 3 maestros del grado 8 para graduarte.',
  'Only Institution students can pass this point. Defeat the 3 Institution teachers to get accepted.':
    'Solo los estudiantes de la Institución pueden pasar de aquí. Vence a los 3 maestros para que te acepten.',
  'The Beach. Shoes off!': 'La playa. ¡Fuera zapatos!',
  "Lighthouse. Please don't wake the keeper.": 'Faro. Por favor, no despiertes al guardián.',
  'Somebody small has built a very big castle.': 'Alguien pequeño construyó un castillo muy grande.',
  'The Ember Caves. Keep to the warm light.': 'Las Cuevas de Brasas. Sigue la luz cálida.',
  'Something breathes behind the teeth ...': 'Algo respira detrás de los dientes...',
  "King's Path. The lions are made of stone. Most of them.": 'La Senda del Rey. Los leones son de piedra. Casi todos.',
  'King Orlan the Steadfast. He never once left his place.': 'El rey Orlan el Firme. Nunca se movió de su sitio.',
  'Crystal Lake. Please whisper.': 'El Lago de Cristal. Habla en voz baja, por favor.',
  'You can see all the way down. Something waves.': 'Se ve hasta el fondo. Algo saluda con la mano.',
  'The Sky Trees. Look down only if you must.': 'Los Árboles del Cielo. Mira abajo solo si no hay más remedio.',
  'The eggs are still warm. Somebody will be back soon.': 'Los huevos aún están calientes. Alguien volverá pronto.',
  "Welcome to the Floating City! Please don't lean over the edge.": '¡Esta es la Ciudad Flotante! Por favor, no te asomes por el borde.',
  'The road through the sky. Ten beasts wait on every stretch.': 'El camino por el cielo. En cada tramo esperan diez bestias.',
  'The canal falls so far that it arrives as rain.': 'El canal cae desde tan alto que llega como lluvia.',
  'Crystals from the lake! They keep the whole city in the air.': '¡Cristales del lago! Sostienen toda la ciudad en el aire.',
  'Three pears for one coin? You drive a hard bargain!': '¿Tres peras por una moneda? ¡Sabes regatear!',
  'Whispering Wood. Stay in the light!': 'El Bosque de los Susurros. ¡No salgas de la luz!',
  'Psst! The oldest tree has a secret ...': '¡Psst! El árbol más viejo guarda un secreto...',
  '... behind its leaves, where nobody looks ...': '... detrás de sus hojas, donde nadie mira...',
  '... but we have said nothing!': '... ¡pero nosotros no dijimos nada!',
  "Yeti's Ravine. He is shy. Please don't stare.": 'El Barranco del Yeti. Es tímido. No lo mires fijamente, por favor.',
  'The snowman looks as if he wanted to say something.': 'Parece que el muñeco de nieve quiere decir algo.',

  // Lyss and Aria
  Me: 'Yo',
  Shadow: 'Sombra',
  'Help! There are wild beasts everywhere, and I have no idea where I am!':
    '¡Socorro! ¡Hay bestias salvajes por todas partes y no tengo ni idea de dónde estoy!',
  'What a funny accent! You come from below, right?': '¡Qué acento tan gracioso! Vienes de abajo, ¿verdad?',
  'From below? Below what? And how did I get here?': '¿De abajo? ¿Abajo de qué? ¿Y cómo llegué aquí?',
  'Nobody knows how Quillmere does it. It calls a wanderer now and then. This time it called you!':
    'Nadie sabe cómo lo hace Quillmere. De vez en cuando llama a un viajero. ¡Esta vez te llamó a ti!',
  "I didn't know that a place like this existed. But what do I do about all these beasts?":
    'No sabía que existía un lugar así. Pero ¿qué hago con todas estas bestias?',
  "Don't be afraid! You have the baby beast that I gave you. It looks after you.":
    '¡No tengas miedo! Tienes la cría de bestia que te di. Ella te cuida.',
  'This little one? Are you sure?': '¿Esta pequeñita? ¿Seguro?',
  'Very sure! You chose a strong and faithful heart. It grows when you grow, and one day nobody will stop you two.':
    '¡Segurísimo! Elegiste un corazón fuerte y fiel. Crece cuando tú creces, y un día nadie podrá con ustedes dos.',
  'All right. And what do we do now?': 'Está bien. ¿Y qué hacemos ahora?',
  'Find the Director! He can bring you home. Just follow this path down. Your adventure starts there!':
    '¡Busca al Director! Él puede llevarte a casa. Sigue este camino hacia abajo. ¡Ahí empieza tu aventura!',
  "When I'm big, I'll walk down Brightway Road. All the way to the end!":
    'Cuando sea grande, recorreré el Camino de Brightway. ¡Hasta el final!',
  "Isn't that dangerous?": '¿No es peligroso?',
  "Not for me! I'll be sooo strong. But first you have to graduate from the Institution … Oh no, my homework!":
    '¡Para mí no! Seré fuertísima. Pero primero hay que graduarse en la Institución… ¡Ay, no, mi tarea!',

  // The teachers
  'Good morning! I am Selon, and this door only opens for people who like to learn.':
    '¡Buenos días! Soy Selon, y esta puerta solo se abre para quien quiere aprender.',
  'Show me your beast and your best words!': '¡Muéstrame tu bestia y tus mejores palabras!',
  'Well done! My lion is still looking for the right answer.': '¡Bien hecho! Mi león todavía busca la respuesta correcta.',
  'So close! Read a little, rest a little, and then knock on my door again.':
    '¡Por poco! Lee un poco, descansa un poco y vuelve a llamar a mi puerta.',
  'I am Romul. My gorillas eat a lot of bananas and a lot of wrong answers.':
    'Soy Romul. Mis gorilas comen muchos plátanos y muchas respuestas equivocadas.',
  'Not one wrong answer left for lunch! You may go on.': '¡Ni una respuesta equivocada para el almuerzo! Puedes seguir.',
  'My gorillas say thank you for the meal. Train a little and come back!':
    'Mis gorilas te dan las gracias por la comida. ¡Entrena un poco y vuelve!',
  'They call me Shadow. If you beat me, you are a student of the Institution.':
    'Me llaman Sombra. Si me vences, serás estudiante de la Institución.',
  "I didn't see that coming, and I see everything.": 'No lo vi venir, y yo lo veo todo.',
  'Welcome to the Institution! Nobody from below ever got this far.':
    '¡Te damos la bienvenida a la Institución! Nadie de abajo había llegado tan lejos.',
  "Don't be sad. Every shadow is short at noon and long in the evening. Practice, and you will grow, too.":
    'No te pongas triste. Toda sombra es corta a mediodía y larga por la tarde. Practica y tú también crecerás.',
  'Welcome to grade one! My snakes are friendly. They only hug people who forget their words.':
    '¡Te damos la bienvenida al grado uno! Mis serpientes son amables. Solo abrazan a quien olvida sus palabras.',
  'No hugs for you today! You know your words.': '¡Hoy no hay abrazos para ti! Te sabes las palabras.',
  'That was a long hug. Learn a few more words, and we will try again.':
    'Fue un abrazo largo. Aprende unas palabras más y lo intentamos otra vez.',
  'I grew up on a farm, and I get up at five. Are you awake enough for my wolves?':
    'Crecí en una granja y me levanto a las cinco. ¿Tienes los ojos bien abiertos para mis lobos?',
  'You are faster than my breakfast, and my breakfast can run. Good work!':
    'Vas más rápido que mi desayuno, y mi desayuno corre. ¡Buen trabajo!',
  'Words are like carrots: give them a little water every day. See you soon!':
    'Las palabras son como las zanahorias: dales un poco de agua cada día. ¡Hasta pronto!',
  "Only one teacher stands between you and grade two. Hello, that's me!": 'Solo hay un maestro entre tú y el grado dos. ¡Hola, soy yo!',
  'My dragon wants to know where you learned all that.': 'Mi dragón quiere saber dónde aprendiste todo eso.',
  'Grade two is open. Go in before I start to cry.': 'El grado dos está abierto. Entra antes de que me ponga a llorar.',
  'Good try! My dragon was just as nervous at his first test.': '¡Buen intento! Mi dragón estaba igual de nervioso en su primer examen.',
  'I buy and I sell. Today I have one battle for you, and the price is ten good answers.':
    'Compro y vendo. Hoy tengo una batalla para ti, y el precio son diez buenas respuestas.',
  'A fair trade! I lost a battle, and the school won a good student.':
    '¡Trato justo! Yo perdí una batalla y la escuela ganó un gran talento.',
  "No money back, I'm afraid. But the next try is free!": 'Me temo que no hay devoluciones. ¡Pero el próximo intento es gratis!',
  'My troll knitted this scarf for me. She is very sweet until the battle starts.':
    'Mi trol me tejió esta bufanda. Es muy dulce hasta que empieza la batalla.',
  'Wonderful! Now she wants to knit a scarf for you, too.': '¡Maravilloso! Ahora también quiere tejerte una bufanda a ti.',
  'Chin up! Have a cup of tea with your word list, and then come back.': '¡Ánimo! Tómate un té con tu lista de palabras y luego vuelve.',
  'Careful with my jacket, please. It is new. Shall we begin?': 'Cuidado con mi chaqueta, por favor. Es nueva. ¿Empezamos?',
  'I lose with style, and you win with style. Grade three will love you.':
    'Yo pierdo con estilo y tú ganas con estilo. En el grado tres te van a adorar.',
  'A fine effort! Polish your words the way I polish my shoes, and visit me again.':
    '¡Buen esfuerzo! Pule tus palabras como yo pulo mis zapatos y vuelve a visitarme.',
  'My tigers slept all day so that they could meet you. I hope you slept, too!':
    'Mis tigres durmieron todo el día para conocerte. ¡Espero que tú también!',
  'And back to bed they go. You earned this one!': 'Y de vuelta a la cama. ¡Te la ganaste!',
  'Listen, they are purring! Practice, and next time give them something to worry about.':
    '¡Escucha, están ronroneando! Practica, y la próxima vez dales algo de qué preocuparse.',
  'I share this tent with two bears, so I know a lot about quick answers.':
    'Comparto esta carpa con dos osos, así que sé mucho de respuestas rápidas.',
  "My bears are clapping! Please don't stop them. It took me years to teach them that.":
    '¡Mis osos aplauden! No los detengas, por favor. Tardé años en enseñárselo.',
  'A bear sleeps all winter and still gets up again. So can you!':
    'Un oso duerme todo el invierno y aun así se levanta. ¡Tú también puedes!',
  "I don't cut my hair until I lose a battle. As you can see, I haven't lost for a while.":
    'No me corto el pelo hasta perder una batalla. Como ves, hace tiempo que no pierdo.',
  'Well, I suppose I need a haircut now.': 'Bueno, supongo que ahora me toca ir al peluquero.',
  'And you need a new grade! A whole new list of vocabulary is waiting for you.':
    '¡Y a ti te toca un grado nuevo! Te espera una lista entera de vocabulario.',
  'The hair stays on! Train and come back. My ears would love some fresh air.':
    '¡El pelo se queda! Entrena y vuelve. A mis orejas les vendría bien un poco de aire.',
  'Can you tell an alligator from a crocodile? In a minute you will.': '¿Sabes distinguir un caimán de un cocodrilo? En un minuto sabrás.',
  'You gave the right answer! Most people only scream.': '¡Diste la respuesta correcta! La mayoría solo grita.',
  'Nobody was bitten, so it was a good lesson. Train hard and come again!':
    'No mordieron a nadie, así que fue una buena clase. ¡Entrena duro y vuelve!',
  "My bulls don't care about red. What makes them angry is bad spelling.":
    'A mis toros el rojo les da igual. Lo que los enfurece es la mala ortografía.',
  'Every letter in its place! The bulls bow to you, and so do I.': '¡Cada letra en su sitio! Los toros se inclinan ante ti, y yo también.',
  'Slow down and breathe. Even a bull looks for the door before he runs. Then try again!':
    'Despacio, respira. Hasta un toro busca la puerta antes de correr. ¡Y luego inténtalo otra vez!',
  "I told my T-rex that you would be easy. Please don't make me look silly.":
    'Le dije a mi T-rex que serías pan comido. No me dejes en ridículo, por favor.',
  'Now I look very silly, and I am very proud of you.': 'Ahora quedé en ridículo, y estoy muy orgulloso de ti.',
  'My T-rex would like to wave goodbye, but his arms are too short. Study, and come back soon!':
    'Mi T-rex quisiera decirte adiós con la mano, pero tiene los brazos muy cortos. ¡Estudia y vuelve pronto!',
  "A horse doesn't think about its legs when it runs. Do you still think about your words?":
    'Un caballo no piensa en sus patas cuando corre. ¿Tú todavía piensas en tus palabras?',
  "You didn't run, you flew! I have nothing left to teach you today.": '¡No corriste, volaste! Hoy no me queda nada que enseñarte.',
  'You looked down at your legs. Practice until the words run by themselves.':
    'Te miraste las piernas. Practica hasta que las palabras corran solas.',
  "My yeti is very shy, so please don't stare at her. Just answer quickly.":
    'Mi yeti es muy tímida, así que no la mires fijamente. Solo responde rápido.',
  'You were so good that she forgot to be shy. She wants to be your friend!':
    'Lo hiciste tan bien que se le olvidó la timidez. ¡Quiere ser tu amiga!',
  'She made you a snowball to cheer you up. Come back when it has melted!':
    'Te hizo una bola de nieve para animarte. ¡Vuelve cuando se haya derretido!',
  'I crossed the whole island on foot to teach this class. My shoes hope that you are worth it.':
    'Crucé toda la isla a pie para dar esta clase. Mis zapatos esperan que valgas la pena.',
  'You were worth every step! Go on to grade six, and wear good shoes.': '¡Valiste cada paso! Sigue al grado seis, y con buenos zapatos.',
  'I got lost nine times on the way here. Getting lost is part of the road. Try again!':
    'Me perdí nueve veces al venir. Perderse es parte del camino. ¡Inténtalo otra vez!',
  "It gets hot in grade six. That isn't the lesson, that's my phoenix.":
    'En el grado seis hace calor. No es por la clase, es por mi fénix.',
  'You stayed cool, and every answer was on fire!': '¡Mantuviste la calma y cada respuesta echaba fuego!',
  'A phoenix falls all the time. Guess what it does next! Now it is your turn.':
    'Un fénix se cae a cada rato. ¡Adivina qué hace después! Ahora te toca a ti.',
  'I used to shout at the sea. Now I teach grammar. The sea listened better. HA!':
    'Antes le gritaba al mar. Ahora enseño gramática. El mar escuchaba mejor. ¡JA!',
  'HA! Beaten! They will sing about this at dinner, and I will sing the loudest!':
    '¡JA! ¡Vencido! Esta noche lo cantarán en la cena, ¡y yo más fuerte que nadie!',
  'A good storm makes a good sailor! Learn from this one and sail back to me.':
    '¡Una buena tormenta hace un buen marinero! Aprende de esta y navega de vuelta hasta mí.',
  'It takes me an hour to put on this armor, so let us make this battle a good one.':
    'Tardo una hora en ponerme esta armadura, así que hagamos que valga la pena.',
  "You found the only hole in my armor: a word that I don't know!": '¡Encontraste el único hueco de mi armadura: una palabra que no sé!',
  'Remember this day. I believe that I have just met a future champion of the arena.':
    'Recuerda este día. Creo que acabo de conocer a una futura leyenda de la arena.',
  'Look at all these dents. Every one of them taught me something. Train, and come back stronger!':
    'Mira todas estas abolladuras. Cada una me enseñó algo. ¡Entrena y vuelve con más fuerza!',
  'An elephant never forgets a word, and my mammoth has had much more time to learn. Nervous?':
    'Un elefante nunca olvida una palabra, y mi mamut tuvo mucho más tiempo para aprender. ¿Nervios?',
  'You even remembered the words that I forgot! Ten out of ten!': '¡Recordaste hasta las palabras que yo olvidé! ¡Diez de diez!',
  'Forgetting is half of learning. Go and do the other half, and then come back!':
    'Olvidar es la mitad de aprender. ¡Ve a hacer la otra mitad y vuelve!',
  "I used to steal gold. Now I only steal the show. Don't look my basilisk in the eye!":
    'Antes robaba oro. Ahora solo robo aplausos. ¡No mires a mi basilisco a los ojos!',
  'You beat me, fair and square. Look in your pocket. I put a compliment in there.':
    'Me venciste limpiamente. Mira en tu bolsillo: te dejé un cumplido.',
  'This win is mine. If you want it back, train hard and come and take it!':
    'Esta victoria es mía. Si la quieres, ¡entrena duro y ven por ella!',
  'One of my dragons makes fire, and the other one makes ice cream. Which would you like first?':
    'Uno de mis dragones hace fuego y el otro hace helado. ¿Cuál quieres primero?',
  'How sweet! Nobody has beaten my ice dragon since the summer party.':
    '¡Qué dulce! Nadie había vencido a mi dragón de hielo desde la fiesta de verano.',
  'Have some candy and a good rest. Tomorrow the questions will taste much better.':
    'Toma unos dulces y descansa bien. Mañana las preguntas sabrán mucho mejor.',
  "This is the final grade. I won't make it easy for you, because I know how far you have come.":
    'Este es el último grado. No te lo pondré fácil, porque sé todo lo que has avanzado.',
  'I have corrected ten thousand tests in my life. Here I have nothing to correct.':
    'He corregido diez mil exámenes en mi vida. Aquí no tengo nada que corregir.',
  'You are closer than you think. My wolves had to work hard today. Try again soon!':
    'Estás más cerca de lo que crees. Hoy mis lobos tuvieron que esforzarse. ¡Inténtalo pronto!',
  'Everybody said that I would never get far from the farm. Then I found a horse with wings.':
    'Todos decían que nunca llegaría lejos de la granja. Entonces encontré un caballo con alas.',
  'What a flight! Now there is only one teacher left above you.': '¡Qué vuelo! Ya solo queda un maestro por encima de ti.',
  'Every rider falls off once. The good ones laugh and get back on.':
    'Todo jinete se cae alguna vez. Los buenos se ríen y vuelven a montar.',
  'A coin for a poor old woman? No? Then perhaps a battle?': '¿Una moneda para una pobre anciana? ¿No? ¿Entonces quizás una batalla?',
  'I once begged the forest for a unicorn. It gave me two.': 'Una vez le pedí al bosque un unicornio. Me dio dos.',
  'So that is how it feels to lose. I had quite forgotten.': 'Así que así se siente perder. Ya lo había olvidado.',
  'Nine classrooms, twenty-seven teachers, and you came through them all.': 'Nueve aulas, veintisiete maestros, y los superaste todos.',
  'From today on you are a graduate of the Institution, and all of Quillmere will know your name.':
    'Desde hoy tienes el título de la Institución, y todo Quillmere conocerá tu nombre.',
  'Now go south and follow Brightway Road. Somebody is waiting for you at the end of it.':
    'Ahora ve al sur y sigue el Camino de Brightway. Al final alguien te espera.',
  'Keep your coin and buy a book with it. I will be here. I am always here.':
    'Guarda tu moneda y cómprate un libro. Aquí estaré. Siempre estoy aquí.',

  // The trainers
  'Stop right there! Nobody crosses this bridge without a battle.': '¡Alto ahí! Nadie cruza este puente sin una batalla.',
  'But I only got here this morning!': '¡Pero si llegué esta mañana!',
  "Then you have had all day to practice. I am Douglas. Let's go!": 'Entonces tuviste todo el día para practicar. Soy Douglas. ¡Vamos!',
  'My lion would like to have your autograph.': 'A mi león le gustaría tener tu autógrafo.',
  'Does that mean that I can cross the bridge?': '¿Eso quiere decir que puedo cruzar el puente?',
  'It means that you are a real trainer now!': '¡Quiere decir que ya entrenas de verdad!',
  "When I first came to Quillmere, I didn't know a single word either.": 'Cuando llegué a Quillmere, yo tampoco sabía ni una palabra.',
  'Learn a little every day, eat well, and be good to your beast. That is the whole secret. It took me thirty years to find it out, and you get it for free!':
    'Aprende un poco cada día, come bien y trata bien a tu bestia. Ese es todo el secreto. Yo tardé treinta años en descubrirlo, ¡y a ti te sale gratis!',
  "Don't worry! I lost my first battle on this bridge, and then I fell into the water.":
    '¡No te preocupes! Yo perdí mi primera batalla en este puente y luego me caí al agua.',
  'At least I am still dry.': 'Al menos yo no me mojé.',
  'I walked for three days to find somebody to fight. You will do very nicely!':
    'Caminé tres días para encontrar con quién luchar. ¡Tú me vienes de maravilla!',
  'Three days for that! And it was worth every step.': '¡Tres días para esto! Y valió cada paso.',
  'That felt good! Now, which way is home?': '¡Qué bien me sentó! Y ahora, ¿por dónde se va a casa?',
  'I wanted to ask you the same thing.': 'Yo te iba a preguntar lo mismo.',
  'One of my three horses has a horn. She thinks that the other two left theirs at home.':
    'Una de mis tres caballos tiene un cuerno. Cree que los otros dos se lo dejaron en casa.',
  'You may pet the one with the horn. She only allows that to winners.': 'Puedes acariciar a la del cuerno. Solo se deja con quien gana.',
  'My horses did all the work. I only held their hats. Keep at it!':
    'Mis caballos hicieron todo el trabajo. Yo solo les sujeté los sombreros. ¡Sigue así!',
  'I like long things: long words, long snakes, long stories. Do you have time for a short battle?':
    'Me gustan las cosas largas: palabras largas, serpientes largas, cuentos largos. ¿Tienes tiempo para una batalla corta?',
  'That was shorter than I thought! I will make a long story out of it anyway.':
    '¡Fue más corta de lo que pensaba! Igual haré de ella un cuento largo.',
  'Sit down, and I will tell you how it all began. It is a long story.': 'Siéntate y te contaré cómo empezó todo. Es una larga historia.',
  'I was there!': '¡Yo estaba ahí!',
  'Shhh! You will scare the fish away.': '¡Shhh! Vas a espantar a los peces.',
  "That isn't a fish. That's a crocodile!": 'Eso no es un pez. ¡Es un cocodrilo!',
  'It ate my worm, so it is a fish. Would you like to meet it?': 'Se comió mi lombriz, así que es un pez. ¿Quieres conocerlo?',
  'You are the biggest thing that I caught all week, and now you are getting away.':
    'Eres lo más grande que pesqué en toda la semana, y ahora te me escapas.',
  'Be patient! First the worm, then the fish. First the words, then the win.':
    '¡Paciencia! Primero la lombriz, después el pez. Primero las palabras, después la victoria.',
  'And before all that, lunch.': 'Y antes de todo eso, el almuerzo.',
  'I told my brother that I can beat the next person who walks by. Hello, next person!':
    'Le dije a mi hermano que puedo vencer a la próxima persona que pase. ¡Hola, próxima persona!',
  "Please don't tell my brother about this. He would write a song.": 'No se lo cuentes a mi hermano, por favor. Escribiría una canción.',
  'I won! Did you see that? I hope that somebody tells my brother!': '¡Gané! ¿Lo viste? ¡Ojalá alguien se lo cuente a mi hermano!',
  'I think he heard you.': 'Creo que te oyó.',
  'Who is walking on my nice new snow with such big feet?': '¿Quién pisa mi nieve nuevecita con esos pies tan grandes?',
  'Sorry! I was looking for a warm place.': '¡Perdón! Buscaba un lugar calentito.',
  'Brrr! Now I am the one with cold feet.': '¡Brrr! Ahora soy yo la que tiene los pies fríos.',
  'Have you tried socks?': '¿Probaste con calcetines?',
  'Sixty winters, and nobody ever told me about socks. Thank you, my dear!':
    'Sesenta inviernos, y nadie me había hablado de los calcetines. ¡Gracias, cariño!',
  'Every snowflake falls, my dear. Look how beautiful the hill is because of it.':
    'Todos los copos de nieve caen, cariño. Mira qué bonita está la colina gracias a eso.',
  'A fairy, a gorilla and a horse walk into a battle. It sounds like a joke, but just you wait!':
    'Un hada, un gorila y un caballo entran en una batalla. Parece un chiste, ¡pero ya verás!',
  'All right, now you may laugh. You were brilliant!': 'Está bien, ya puedes reírte. ¡Estuviste genial!',
  'And that is how the joke ends.': 'Y así termina el chiste.',
  "I didn't get it.": 'No lo entendí.',
  'Then read it again tomorrow. That works with every joke and every book.':
    'Entonces léelo otra vez mañana. Funciona con todos los chistes y todos los libros.',
  'My dragon only wakes up at night, so please fight very, very quietly.':
    'Mi dragón solo se despierta de noche, así que lucha muy, muy bajito, por favor.',
  'Well done. Now he is awake, and he wants a bedtime story.': 'Bien hecho. Ahora está despierto y quiere un cuento para dormir.',
  'He won that in his sleep! I am almost sorry.': '¡Ganó dormido! Casi me da pena.',
  'He even snored.': 'Hasta roncaba.',
  'I built my barn with my own hands. My troll helped me. That is why it has no door.':
    'Construí mi granero con mis propias manos. Mi trol me ayudó. Por eso no tiene puerta.',
  'You work hard, and you think fast. Would you like to build a door with us?':
    'Trabajas duro y piensas rápido. ¿Quieres construir una puerta con nosotros?',
  'Good things are built slowly, my friend. One word is one stone.': 'Lo bueno se construye despacio, créeme. Una palabra es una piedra.',
  'Then I already have a very small wall.': 'Entonces ya tengo un muro muy pequeño.',
  'KROLL FIGHTS! KROLL WINS! Kroll also bakes, if you are hungry later.':
    '¡KROLL LUCHA! ¡KROLL GANA! Kroll también hornea, si luego tienes hambre.',
  'Kroll lost. Kroll needs a cookie. You can have one, too.': 'Kroll perdió. Kroll necesita una galleta. Toma una tú también.',
  'KROLL WINS!': '¡KROLL GANA!',
  'Congratulations. And the cookies?': 'Felicidades. ¿Y las galletas?',
  'Kroll never forgets the cookies. Eat, rest, learn!': 'Kroll nunca olvida las galletas. ¡Come, descansa, aprende!',
  "Three beasts and only one umbrella. Let's finish this before it rains!":
    'Tres bestias y un solo paraguas. ¡Terminemos antes de que llueva!',
  'You won, and it is still dry. What a lovely day!': 'Ganaste y todavía no llueve. ¡Qué día tan bonito!',
  'Here, take my umbrella. You look as if you were standing under a cloud.': 'Ten, toma mi paraguas. Parece que llevas una nube encima.',
  "But it isn't raining!": '¡Pero si no llueve!',
  'I am Maximus the Mighty! My mother is even mightier, so be glad that you met me first.':
    '¡Soy Maximus el Poderoso! Mi madre es aún más poderosa, así que alégrate de haberme encontrado a mí primero.',
  "If you ever meet my mother, please don't talk about today.": 'Si algún día conoces a mi madre, no le hables de hoy, por favor.',
  'And the crowd goes wild!': '¡Y el público enloquece!',
  'There is nobody here.': 'Aquí no hay nadie.',
  "Then nobody saw you lose. Isn't that wonderful?": 'Entonces nadie te vio perder. ¿No es maravilloso?',
  'I planned this battle for a whole month. Step one: say hello. Hello!':
    'Planeé esta batalla durante un mes entero. Paso uno: saludar. ¡Hola!',
  'Step two was to win. I think I have to look at my plan again.': 'El paso dos era ganar. Creo que tengo que revisar mi plan.',
  'Every good plan starts with a list. Write down the words that you missed.':
    'Todo buen plan empieza con una lista. Apunta las palabras que fallaste.',
  'Then I need a very long piece of paper.': 'Entonces necesito un papel muy largo.',
  'I painted the sky this morning. I forgot one corner, but my unicorn is standing in front of it.':
    'Esta mañana pinté el cielo. Se me olvidó una esquina, pero mi unicornio la tapa.',
  'That was a work of art! I will paint you with a big smile.': '¡Eso fue una obra de arte! Te pintaré con una gran sonrisa.',
  "A mistake is only a color that you didn't plan. Keep painting!": 'Un error es solo un color que no habías planeado. ¡Sigue pintando!',
  'Have you met Oliver? He copied my whole team. So I copied his shoes.':
    '¿Conoces a Oliver? Copió todo mi equipo. Así que yo copié sus zapatos.',
  'Please beat Oliver, too. I want us to be equal again.': 'Vence también a Oliver, por favor. Quiero que volvamos a estar igualados.',
  "One more point for me! Oliver doesn't even know that we are counting.":
    '¡Un punto más para mí! Oliver ni siquiera sabe que llevamos la cuenta.',
  'I am sure that he is counting.': 'Seguro que la lleva.',
  'I always sing a song before a battle. It is nine minutes long. Shall we skip it?':
    'Siempre canto una canción antes de una batalla. Dura nueve minutos. ¿Nos la saltamos?',
  'You have earned a song! This one is only eight minutes long.': '¡Te ganaste una canción! Esta solo dura ocho minutos.',
  'My fairy is writing a song to cheer you up. What rhymes with "vocabulary"?':
    'Mi hada está escribiendo una canción para animarte. ¿Qué rima con "vocabulario"?',
  '"Very scary"?': '¿"Extraordinario"?',
  'I dreamed about this battle last night. You were wearing pajamas. I like this version better.':
    'Anoche soñé con esta batalla. Tú llevabas pijama. Me gusta más esta versión.',
  'In my dream I won. I should sleep more.': 'En mi sueño ganaba yo. Debería dormir más.',
  'It was just like in my dream, only without the pajamas.': 'Fue igual que en mi sueño, pero sin pijama.',
  'I am glad about that part.': 'De esa parte me alegro.',
  'I am Felralan. Fel-ra-lan. If you can say that three times, this battle will be easy for you.':
    'Soy Felralan. Fel-ra-lan. Si puedes decirlo tres veces, esta batalla te será fácil.',
  "You fight well, and you even said my name right. My own aunt can't do that!":
    'Luchas bien, y hasta dijiste bien mi nombre. ¡Ni mi propia tía lo consigue!',
  'Nobody learns a hard word in one day. Ask the people who know my name.':
    'Nadie aprende una palabra difícil en un día. Pregunta a quien sabe mi nombre.',
  'That was a good battle, Ferlanal.': 'Fue una buena batalla, Ferlanal.',
  'No, I am not the loud Kral from grade six. I am the quiet one. I only get his letters.':
    'No, no soy el Kral ruidoso del grado seis. Soy el callado. Solo recibo sus cartas.',
  'Bravo. I would cheer, but then people would mix us up again.': 'Bravo. Gritaría de alegría, pero nos volverían a confundir.',
  'You see, I never had to shout. Do it like me: quietly, one word after another.':
    'Ya ves, nunca tuve que gritar. Hazlo como yo: en voz baja, una palabra tras otra.',
  'Who am I? Where do I come from? I ask myself that every morning before breakfast.':
    '¿Quién soy? ¿De dónde vengo? Me lo pregunto cada mañana antes del desayuno.',
  'Now I know who I am: the one who lost to you. That is a start!': 'Ya sé quién soy: el que perdió contra ti. ¡Por algo se empieza!',
  'After a battle, always ask yourself three things. What? Why? And what is for dinner?':
    'Después de una batalla, pregúntate siempre tres cosas. ¿Qué? ¿Por qué? ¿Y qué hay de cenar?',
  'Soup?': '¿Sopa?',
  "Smile! I can't fight with people who don't smile. There, that's much better.":
    '¡Sonríe! No puedo luchar con gente que no sonríe. Eso, así está mucho mejor.',
  'What a battle! I am still smiling, and so is my pegasus. You can see it in his ears.':
    '¡Qué batalla! Yo sigo sonriendo, y mi pegaso también. Se le nota en las orejas.',
  'You lost, and you are still smiling!': '¡Perdiste y sigues sonriendo!',
  'My beast is standing on my foot.': 'Es que mi bestia me está pisando el pie.',
  'And still you smile! You will go far.': '¡Y aun así sonríes! Llegarás lejos.',
  'Halt! I promised to guard this place. I forgot why, but a promise is a promise.':
    '¡Alto! Prometí cuidar este lugar. Olvidé por qué, pero una promesa es una promesa.',
  'You may pass! Wait. Did you even want to pass?': '¡Puedes pasar! Espera. ¿Tú querías pasar?',
  'A brave heart can lose a battle and still sleep well. Have a good rest, hero.':
    'Un corazón valiente puede perder una batalla y dormir bien. Descansa, valiente.',
  "I know everybody on this island except you. Let's change that with a battle!":
    'Conozco a todos en esta isla menos a ti. ¡Arreglémoslo con una batalla!',
  'By tonight the whole island will know your name. I will tell them all myself!':
    'Esta noche toda la isla sabrá tu nombre. ¡Yo misma se lo contaré a todos!',
  'By tonight the whole island will know how hard you tried.': 'Esta noche toda la isla sabrá cuánto te esforzaste.',
  'Could you tell them that I won?': '¿Podrías contarles que gané?',
  'My grandfather fought here. My father fought here. I only came for the view, but now you are here, too.':
    'Mi abuelo luchó aquí. Mi padre luchó aquí. Yo solo vine por la vista, pero ya que estás tú también...',
  'Grandfather would like you. He liked everybody who could beat our family.':
    'Al abuelo le caerías bien. Le gustaba todo el que podía vencer a nuestra familia.',
  'My family has been winning here for a hundred years. We all have bad knees now.':
    'Mi familia lleva cien años ganando aquí. Ahora a todos nos duelen las rodillas.',
  'Then let us sit down for a minute.': 'Entonces sentémonos un minuto.',
  'Did you know that an octopus has three hearts?': '¿Sabías que un pulpo tiene tres corazones?',
  'I know nine thousand facts like that. Beat me, and I will stop.': 'Sé nueve mil datos como ese. Vénceme y me callo.',
  'Fact number nine thousand and one: you are very good at this.': 'Dato número nueve mil uno: esto se te da muy bien.',
  'Did you know that we remember best what we first got wrong?': '¿Sabías que recordamos mejor lo que primero fallamos?',
  'Then I am going to remember a lot.': 'Entonces voy a recordar muchísimo.',
  'Quick, quick! I have to be in three places today, and this is only the second one.':
    '¡Rápido, rápido! Hoy tengo que estar en tres lugares, y este es apenas el segundo.',
  'Finished already? You are even faster than I am! Bye!': '¿Ya terminamos? ¡Vas aún más rápido que yo! ¡Adiós!',
  'You were good! I have to run! Eat something! Bye!': '¡Estuviste bien! ¡Tengo que correr! ¡Come algo! ¡Adiós!',
  'Bye! And she is gone.': '¡Adiós! Y ya se fue.',
  'People say that I walk around with a wolf. Look again. I see an angel.':
    'La gente dice que ando con un lobo. Mira bien. Yo veo un ángel.',
  'You were kind to my angel, even while you were winning. I like you!':
    'Fuiste amable con mi ángel, incluso mientras ganabas. ¡Me caes bien!',
  'Head up! Even an angel starts with very small wings.': '¡Arriba esa cabeza! Hasta un ángel empieza con alas muy pequeñas.',
  'Ella and I found our angels in the same forest. Mine is the one that eats shoes.':
    'Ella y yo encontramos a nuestros ángeles en el mismo bosque. El mío es el que come zapatos.',
  'You won, and you still have both shoes. What a day!': 'Ganaste y todavía tienes los dos zapatos. ¡Qué día!',
  'Oh dear. Did you need that shoe?': 'Ay, ay. ¿Necesitabas ese zapato?',
  'I have another one.': 'Tengo otro.',
  'I have a riddle for you. What gets bigger when you share it?': 'Tengo una adivinanza para ti. ¿Qué crece cuando lo compartes?',
  'A smile?': '¿Una sonrisa?',
  "I was thinking of knowledge, but your answer is nicer. Let's fight!":
    'Yo pensaba en el saber, pero tu respuesta es más bonita. ¡A luchar!',
  'Here is another riddle. Who has just lost and is happy about it? I am!': 'Otra adivinanza. ¿Quién acaba de perder y está contenta? ¡Yo!',
  'Here is a riddle for your way home. What do you get if you never give up? Better!':
    'Una adivinanza para el camino a casa. ¿Qué haces si nunca te rindes? ¡Mejorar!',
  'I lift my dragon every morning. Some mornings he lifts me. Today we both feel strong.':
    'Cada mañana levanto a mi dragón. Algunas mañanas me levanta él a mí. Hoy los dos nos sentimos fuertes.',
  'Strong arms are nice, but you have a strong head, and the head wins.':
    'Los brazos fuertes están bien, pero tú tienes una cabeza fuerte, y la cabeza gana.',
  'Do you want to know how I got so strong?': '¿Quieres saber cómo me hice tan fuerte?',
  'Do you lift books?': '¿Levantas libros?',
  'Every day! Start with a thin one.': '¡Todos los días! Empieza con uno delgado.',
  'Forgive me if I dance while we fight. My feet never listen to me.': 'Perdona si bailo mientras luchamos. Mis pies nunca me hacen caso.',
  "What a lovely battle! You didn't step on my toes once.": '¡Qué batalla tan linda! No me pisaste ni una vez.',
  'And now take a bow. Lower. A little lower. Perfect!': 'Y ahora haz una reverencia. Más abajo. Un poco más. ¡Perfecto!',
  'You fell very beautifully. Next we practice the part where you stand up.':
    'Te caíste con mucha elegancia. Ahora practiquemos la parte en que te levantas.',
}
