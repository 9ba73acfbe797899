/** What the opponents say. A plain text is a line of the opponent, `{ me }` the player's answer. */
export type SpokenLine = string | { me: string }

/**
 * What one opponent says around a battle. All three lists are required, and their names have to
 * match the keys of OpponentDialogue, because withDialogue in opponents.ts reads them by name and
 * turns every entry into a dialogue line. The order in a list is the order of the conversation.
 * Two plain texts in a row stay two separate lines of the opponent; they are not joined. An empty
 * list would satisfy the type and simply give a dialogue without lines.
 */
type OpponentLines = {
  /**
   * Said before the battle. The speakers may alternate: the list of `first` holds a text, a `{ me
   * }` and a text, which become a line on the left from the opponent, one on the right from the
   * player and again one on the left.
   */
  beginning: readonly SpokenLine[]
  /** The player won. */
  defeatedEnemy: readonly SpokenLine[]
  /** The player lost. Teachers can be tried again, trainers can't. */
  lostToEnemy: readonly SpokenLine[]
}

/**
 * The keys are a grade's key followed by One, Two or Three, just as getBoss puts them together:
 * 'gradeFour' and its second teacher give 'gradeFourTwo'. `satisfies` checks the shape but keeps
 * the exact keys, so that opponents.ts can demand a teacher for each of them; a plain
 * Record<string, …> annotation would lose that check. The texts lean on the figures there: Selon
 * names himself and his lion, and Tormenta's two dragons are a fiery and an icy one. When a name
 * or a line-up changes, read the lines again. The farewell in gradeEightThree counts nine
 * classrooms and twenty-seven teachers, which matches this table.
 */
export const teacherLines = {
  entranceOne: {
    beginning: [
      'Good morning! I am Selon, and this door only opens for people who like to learn.',
      'Show me your beast and your best words!',
    ],
    defeatedEnemy: ['Well done! My lion is still looking for the right answer.'],
    lostToEnemy: ['So close! Read a little, rest a little, and then knock on my door again.'],
  },
  entranceTwo: {
    beginning: ['I am Romul. My gorillas eat a lot of bananas and a lot of wrong answers.'],
    defeatedEnemy: ['Not one wrong answer left for lunch! You may go on.'],
    lostToEnemy: ['My gorillas say thank you for the meal. Train a little and come back!'],
  },
  entranceThree: {
    beginning: ['They call me Shadow. If you beat me, you are a student of the Institution.'],
    defeatedEnemy: ["I didn't see that coming, and I see everything.", 'Welcome to the Institution! Nobody from below ever got this far.'],
    lostToEnemy: ["Don't be sad. Every shadow is short at noon and long in the evening. Practice, and you will grow, too."],
  },
  gradeOneOne: {
    beginning: ['Welcome to grade one! My snakes are friendly. They only hug people who forget their words.'],
    defeatedEnemy: ['No hugs for you today! You know your words.'],
    lostToEnemy: ['That was a long hug. Learn a few more words, and we will try again.'],
  },
  gradeOneTwo: {
    beginning: ['I grew up on a farm, and I get up at five. Are you awake enough for my wolves?'],
    defeatedEnemy: ['You are faster than my breakfast, and my breakfast can run. Good work!'],
    lostToEnemy: ['Words are like carrots: give them a little water every day. See you soon!'],
  },
  gradeOneThree: {
    beginning: ["Only one teacher stands between you and grade two. Hello, that's me!"],
    defeatedEnemy: ['My dragon wants to know where you learned all that.', 'Grade two is open. Go in before I start to cry.'],
    lostToEnemy: ['Good try! My dragon was just as nervous at his first test.'],
  },
  gradeTwoOne: {
    beginning: ['I buy and I sell. Today I have one battle for you, and the price is ten good answers.'],
    defeatedEnemy: ['A fair trade! I lost a battle, and the school won a good student.'],
    lostToEnemy: ["No money back, I'm afraid. But the next try is free!"],
  },
  gradeTwoTwo: {
    beginning: ['My troll knitted this scarf for me. She is very sweet until the battle starts.'],
    defeatedEnemy: ['Wonderful! Now she wants to knit a scarf for you, too.'],
    lostToEnemy: ['Chin up! Have a cup of tea with your word list, and then come back.'],
  },
  gradeTwoThree: {
    beginning: ['Careful with my jacket, please. It is new. Shall we begin?'],
    defeatedEnemy: ['I lose with style, and you win with style. Grade three will love you.'],
    lostToEnemy: ['A fine effort! Polish your words the way I polish my shoes, and visit me again.'],
  },
  gradeThreeOne: {
    beginning: ['My tigers slept all day so that they could meet you. I hope you slept, too!'],
    defeatedEnemy: ['And back to bed they go. You earned this one!'],
    lostToEnemy: ['Listen, they are purring! Practice, and next time give them something to worry about.'],
  },
  gradeThreeTwo: {
    beginning: ['I share this tent with two bears, so I know a lot about quick answers.'],
    defeatedEnemy: ["My bears are clapping! Please don't stop them. It took me years to teach them that."],
    lostToEnemy: ['A bear sleeps all winter and still gets up again. So can you!'],
  },
  gradeThreeThree: {
    beginning: ["I don't cut my hair until I lose a battle. As you can see, I haven't lost for a while."],
    defeatedEnemy: [
      'Well, I suppose I need a haircut now.',
      'And you need a new grade! A whole new list of vocabulary is waiting for you.',
    ],
    lostToEnemy: ['The hair stays on! Train and come back. My ears would love some fresh air.'],
  },
  gradeFourOne: {
    beginning: ['Can you tell an alligator from a crocodile? In a minute you will.'],
    defeatedEnemy: ['You gave the right answer! Most people only scream.'],
    lostToEnemy: ['Nobody was bitten, so it was a good lesson. Train hard and come again!'],
  },
  gradeFourTwo: {
    beginning: ["My bulls don't care about red. What makes them angry is bad spelling."],
    defeatedEnemy: ['Every letter in its place! The bulls bow to you, and so do I.'],
    lostToEnemy: ['Slow down and breathe. Even a bull looks for the door before he runs. Then try again!'],
  },
  gradeFourThree: {
    beginning: ["I told my T-rex that you would be easy. Please don't make me look silly."],
    defeatedEnemy: ['Now I look very silly, and I am very proud of you.'],
    lostToEnemy: ['My T-rex would like to wave goodbye, but his arms are too short. Study, and come back soon!'],
  },
  gradeFiveOne: {
    beginning: ["A horse doesn't think about its legs when it runs. Do you still think about your words?"],
    defeatedEnemy: ["You didn't run, you flew! I have nothing left to teach you today."],
    lostToEnemy: ['You looked down at your legs. Practice until the words run by themselves.'],
  },
  gradeFiveTwo: {
    beginning: ["My yeti is very shy, so please don't stare at her. Just answer quickly."],
    defeatedEnemy: ['You were so good that she forgot to be shy. She wants to be your friend!'],
    lostToEnemy: ['She made you a snowball to cheer you up. Come back when it has melted!'],
  },
  gradeFiveThree: {
    beginning: ['I crossed the whole island on foot to teach this class. My shoes hope that you are worth it.'],
    defeatedEnemy: ['You were worth every step! Go on to grade six, and wear good shoes.'],
    lostToEnemy: ['I got lost nine times on the way here. Getting lost is part of the road. Try again!'],
  },
  gradeSixOne: {
    beginning: ["It gets hot in grade six. That isn't the lesson, that's my phoenix."],
    defeatedEnemy: ['You stayed cool, and every answer was on fire!'],
    lostToEnemy: ['A phoenix falls all the time. Guess what it does next! Now it is your turn.'],
  },
  gradeSixTwo: {
    beginning: ['I used to shout at the sea. Now I teach grammar. The sea listened better. HA!'],
    defeatedEnemy: ['HA! Beaten! They will sing about this at dinner, and I will sing the loudest!'],
    lostToEnemy: ['A good storm makes a good sailor! Learn from this one and sail back to me.'],
  },
  gradeSixThree: {
    beginning: ['It takes me an hour to put on this armor, so let us make this battle a good one.'],
    defeatedEnemy: [
      "You found the only hole in my armor: a word that I don't know!",
      'Remember this day. I believe that I have just met a future champion of the arena.',
    ],
    lostToEnemy: ['Look at all these dents. Every one of them taught me something. Train, and come back stronger!'],
  },
  gradeSevenOne: {
    beginning: ['An elephant never forgets a word, and my mammoth has had much more time to learn. Nervous?'],
    defeatedEnemy: ['You even remembered the words that I forgot! Ten out of ten!'],
    lostToEnemy: ['Forgetting is half of learning. Go and do the other half, and then come back!'],
  },
  gradeSevenTwo: {
    beginning: ["I used to steal gold. Now I only steal the show. Don't look my basilisk in the eye!"],
    defeatedEnemy: ['You beat me, fair and square. Look in your pocket. I put a compliment in there.'],
    lostToEnemy: ['This win is mine. If you want it back, train hard and come and take it!'],
  },
  gradeSevenThree: {
    beginning: ['One of my dragons makes fire, and the other one makes ice cream. Which would you like first?'],
    defeatedEnemy: ['How sweet! Nobody has beaten my ice dragon since the summer party.'],
    lostToEnemy: ['Have some candy and a good rest. Tomorrow the questions will taste much better.'],
  },
  gradeEightOne: {
    beginning: ["This is the final grade. I won't make it easy for you, because I know how far you have come."],
    defeatedEnemy: ['I have corrected ten thousand tests in my life. Here I have nothing to correct.'],
    lostToEnemy: ['You are closer than you think. My wolves had to work hard today. Try again soon!'],
  },
  gradeEightTwo: {
    beginning: ['Everybody said that I would never get far from the farm. Then I found a horse with wings.'],
    defeatedEnemy: ['What a flight! Now there is only one teacher left above you.'],
    lostToEnemy: ['Every rider falls off once. The good ones laugh and get back on.'],
  },
  gradeEightThree: {
    beginning: ['A coin for a poor old woman? No? Then perhaps a battle?', 'I once begged the forest for a unicorn. It gave me two.'],
    defeatedEnemy: [
      'So that is how it feels to lose. I had quite forgotten.',
      'Nine classrooms, twenty-seven teachers, and you came through them all.',
      'From today on you are a graduate of the Institution, and all of Quillmere will know your name.',
      'Now go south and follow Brightway Road. Somebody is waiting for you at the end of it.',
    ],
    lostToEnemy: ['Keep your coin and buy a book with it. I will be here. I am always here.'],
  },
} satisfies Record<string, OpponentLines>

/**
 * The keys are what a battle is looked up by, not what the player reads: `floyd` appears as
 * Fisherman and `first` as Douglas. They must differ from the teachers' keys, since both groups
 * end up in one table where a trainer would replace a teacher of the same key. Names may repeat,
 * though: there is a Sam and a Kral in both groups, and the Kral here even jokes about the one in
 * grade six. Some lines refer to other trainers, such as Oliver and Ethan or Ella and Joiha, so
 * renaming one touches the other's text. "Ferlanal" in Felralan's dialogue is the joke of that
 * line; leave it misspelled.
 */
export const trainerLines = {
  first: {
    beginning: [
      'Stop right there! Nobody crosses this bridge without a battle.',
      { me: 'But I only got here this morning!' },
      "Then you have had all day to practice. I am Douglas. Let's go!",
    ],
    defeatedEnemy: [
      'My lion would like to have your autograph.',
      { me: 'Does that mean that I can cross the bridge?' },
      'It means that you are a real trainer now!',
      "When I first came to Quillmere, I didn't know a single word either.",
      'Learn a little every day, eat well, and be good to your beast. That is the whole secret. It took me thirty years to find it out, and you get it for free!',
    ],
    lostToEnemy: [
      "Don't worry! I lost my first battle on this bridge, and then I fell into the water.",
      { me: 'At least I am still dry.' },
    ],
  },
  ragnar: {
    beginning: ['I walked for three days to find somebody to fight. You will do very nicely!'],
    defeatedEnemy: ['Three days for that! And it was worth every step.'],
    lostToEnemy: ['That felt good! Now, which way is home?', { me: 'I wanted to ask you the same thing.' }],
  },
  sam: {
    beginning: ['One of my three horses has a horn. She thinks that the other two left theirs at home.'],
    defeatedEnemy: ['You may pet the one with the horn. She only allows that to winners.'],
    lostToEnemy: ['My horses did all the work. I only held their hats. Keep at it!'],
  },
  alex: {
    beginning: ['I like long things: long words, long snakes, long stories. Do you have time for a short battle?'],
    defeatedEnemy: ['That was shorter than I thought! I will make a long story out of it anyway.'],
    lostToEnemy: ['Sit down, and I will tell you how it all began. It is a long story.', { me: 'I was there!' }],
  },
  floyd: {
    beginning: [
      'Shhh! You will scare the fish away.',
      { me: "That isn't a fish. That's a crocodile!" },
      'It ate my worm, so it is a fish. Would you like to meet it?',
    ],
    defeatedEnemy: ['You are the biggest thing that I caught all week, and now you are getting away.'],
    lostToEnemy: ['Be patient! First the worm, then the fish. First the words, then the win.', { me: 'And before all that, lunch.' }],
  },
  fitz: {
    beginning: ['I told my brother that I can beat the next person who walks by. Hello, next person!'],
    defeatedEnemy: ["Please don't tell my brother about this. He would write a song."],
    lostToEnemy: ['I won! Did you see that? I hope that somebody tells my brother!', { me: 'I think he heard you.' }],
  },
  witch: {
    beginning: ['Who is walking on my nice new snow with such big feet?', { me: 'Sorry! I was looking for a warm place.' }],
    defeatedEnemy: [
      'Brrr! Now I am the one with cold feet.',
      { me: 'Have you tried socks?' },
      'Sixty winters, and nobody ever told me about socks. Thank you, my dear!',
    ],
    lostToEnemy: ['Every snowflake falls, my dear. Look how beautiful the hill is because of it.'],
  },
  anna: {
    beginning: ['A fairy, a gorilla and a horse walk into a battle. It sounds like a joke, but just you wait!'],
    defeatedEnemy: ['All right, now you may laugh. You were brilliant!'],
    lostToEnemy: [
      'And that is how the joke ends.',
      { me: "I didn't get it." },
      'Then read it again tomorrow. That works with every joke and every book.',
    ],
  },
  sebastian: {
    beginning: ['My dragon only wakes up at night, so please fight very, very quietly.'],
    defeatedEnemy: ['Well done. Now he is awake, and he wants a bedtime story.'],
    lostToEnemy: ['He won that in his sleep! I am almost sorry.', { me: 'He even snored.' }],
  },
  ket: {
    beginning: ['I built my barn with my own hands. My troll helped me. That is why it has no door.'],
    defeatedEnemy: ['You work hard, and you think fast. Would you like to build a door with us?'],
    lostToEnemy: ['Good things are built slowly, my friend. One word is one stone.', { me: 'Then I already have a very small wall.' }],
  },
  kroll: {
    beginning: ['KROLL FIGHTS! KROLL WINS! Kroll also bakes, if you are hungry later.'],
    defeatedEnemy: ['Kroll lost. Kroll needs a cookie. You can have one, too.'],
    lostToEnemy: ['KROLL WINS!', { me: 'Congratulations. And the cookies?' }, 'Kroll never forgets the cookies. Eat, rest, learn!'],
  },
  noah: {
    beginning: ["Three beasts and only one umbrella. Let's finish this before it rains!"],
    defeatedEnemy: ['You won, and it is still dry. What a lovely day!'],
    lostToEnemy: ['Here, take my umbrella. You look as if you were standing under a cloud.', { me: "But it isn't raining!" }],
  },
  maximus: {
    beginning: ['I am Maximus the Mighty! My mother is even mightier, so be glad that you met me first.'],
    defeatedEnemy: ["If you ever meet my mother, please don't talk about today."],
    lostToEnemy: ['And the crowd goes wild!', { me: 'There is nobody here.' }, "Then nobody saw you lose. Isn't that wonderful?"],
  },
  oliver: {
    beginning: ['I planned this battle for a whole month. Step one: say hello. Hello!'],
    defeatedEnemy: ['Step two was to win. I think I have to look at my plan again.'],
    lostToEnemy: [
      'Every good plan starts with a list. Write down the words that you missed.',
      { me: 'Then I need a very long piece of paper.' },
    ],
  },
  grace: {
    beginning: ['I painted the sky this morning. I forgot one corner, but my unicorn is standing in front of it.'],
    defeatedEnemy: ['That was a work of art! I will paint you with a big smile.'],
    lostToEnemy: ["A mistake is only a color that you didn't plan. Keep painting!"],
  },
  ethan: {
    beginning: ['Have you met Oliver? He copied my whole team. So I copied his shoes.'],
    defeatedEnemy: ['Please beat Oliver, too. I want us to be equal again.'],
    lostToEnemy: ["One more point for me! Oliver doesn't even know that we are counting.", { me: 'I am sure that he is counting.' }],
  },
  aria: {
    beginning: ['I always sing a song before a battle. It is nine minutes long. Shall we skip it?'],
    defeatedEnemy: ['You have earned a song! This one is only eight minutes long.'],
    lostToEnemy: ['My fairy is writing a song to cheer you up. What rhymes with "vocabulary"?', { me: '"Very scary"?' }],
  },
  artemis: {
    beginning: ['I dreamed about this battle last night. You were wearing pajamas. I like this version better.'],
    defeatedEnemy: ['In my dream I won. I should sleep more.'],
    lostToEnemy: ['It was just like in my dream, only without the pajamas.', { me: 'I am glad about that part.' }],
  },
  felralan: {
    beginning: ['I am Felralan. Fel-ra-lan. If you can say that three times, this battle will be easy for you.'],
    defeatedEnemy: ["You fight well, and you even said my name right. My own aunt can't do that!"],
    lostToEnemy: ['Nobody learns a hard word in one day. Ask the people who know my name.', { me: 'That was a good battle, Ferlanal.' }],
  },
  kral: {
    beginning: ['No, I am not the loud Kral from grade six. I am the quiet one. I only get his letters.'],
    defeatedEnemy: ['Bravo. I would cheer, but then people would mix us up again.'],
    lostToEnemy: ['You see, I never had to shout. Do it like me: quietly, one word after another.'],
  },
  jaray: {
    beginning: ['Who am I? Where do I come from? I ask myself that every morning before breakfast.'],
    defeatedEnemy: ['Now I know who I am: the one who lost to you. That is a start!'],
    lostToEnemy: ['After a battle, always ask yourself three things. What? Why? And what is for dinner?', { me: 'Soup?' }],
  },
  benjamin: {
    beginning: ["Smile! I can't fight with people who don't smile. There, that's much better."],
    defeatedEnemy: ['What a battle! I am still smiling, and so is my pegasus. You can see it in his ears.'],
    lostToEnemy: [
      'You lost, and you are still smiling!',
      { me: 'My beast is standing on my foot.' },
      'And still you smile! You will go far.',
    ],
  },
  william: {
    beginning: ['Halt! I promised to guard this place. I forgot why, but a promise is a promise.'],
    defeatedEnemy: ['You may pass! Wait. Did you even want to pass?'],
    lostToEnemy: ['A brave heart can lose a battle and still sleep well. Have a good rest, hero.'],
  },
  ravenna: {
    beginning: ["I know everybody on this island except you. Let's change that with a battle!"],
    defeatedEnemy: ['By tonight the whole island will know your name. I will tell them all myself!'],
    lostToEnemy: ['By tonight the whole island will know how hard you tried.', { me: 'Could you tell them that I won?' }],
  },
  kadric: {
    beginning: ['My grandfather fought here. My father fought here. I only came for the view, but now you are here, too.'],
    defeatedEnemy: ['Grandfather would like you. He liked everybody who could beat our family.'],
    lostToEnemy: [
      'My family has been winning here for a hundred years. We all have bad knees now.',
      { me: 'Then let us sit down for a minute.' },
    ],
  },
  michael: {
    beginning: ['Did you know that an octopus has three hearts?', 'I know nine thousand facts like that. Beat me, and I will stop.'],
    defeatedEnemy: ['Fact number nine thousand and one: you are very good at this.'],
    lostToEnemy: ['Did you know that we remember best what we first got wrong?', { me: 'Then I am going to remember a lot.' }],
  },
  olivia: {
    beginning: ['Quick, quick! I have to be in three places today, and this is only the second one.'],
    defeatedEnemy: ['Finished already? You are even faster than I am! Bye!'],
    lostToEnemy: ['You were good! I have to run! Eat something! Bye!', { me: 'Bye! And she is gone.' }],
  },
  ella: {
    beginning: ['People say that I walk around with a wolf. Look again. I see an angel.'],
    defeatedEnemy: ['You were kind to my angel, even while you were winning. I like you!'],
    lostToEnemy: ['Head up! Even an angel starts with very small wings.'],
  },
  joiha: {
    beginning: ['Ella and I found our angels in the same forest. Mine is the one that eats shoes.'],
    defeatedEnemy: ['You won, and you still have both shoes. What a day!'],
    lostToEnemy: ['Oh dear. Did you need that shoe?', { me: 'I have another one.' }],
  },
  sophia: {
    beginning: [
      'I have a riddle for you. What gets bigger when you share it?',
      { me: 'A smile?' },
      "I was thinking of knowledge, but your answer is nicer. Let's fight!",
    ],
    defeatedEnemy: ['Here is another riddle. Who has just lost and is happy about it? I am!'],
    lostToEnemy: ['Here is a riddle for your way home. What do you get if you never give up? Better!'],
  },
  lucas: {
    beginning: ['I lift my dragon every morning. Some mornings he lifts me. Today we both feel strong.'],
    defeatedEnemy: ['Strong arms are nice, but you have a strong head, and the head wins.'],
    lostToEnemy: ['Do you want to know how I got so strong?', { me: 'Do you lift books?' }, 'Every day! Start with a thin one.'],
  },
  victoria: {
    beginning: ['Forgive me if I dance while we fight. My feet never listen to me.'],
    defeatedEnemy: ["What a lovely battle! You didn't step on my toes once.", 'And now take a bow. Lower. A little lower. Perfect!'],
    lostToEnemy: ['You fell very beautifully. Next we practice the part where you stand up.'],
  },
} satisfies Record<string, OpponentLines>
