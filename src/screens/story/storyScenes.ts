export type Speaker = 'Lyss' | 'Liam' | 'The Director' | 'Man'
/** What the speaker says, and what the player answers: the answer turns the page. */
type Page = { line: string; reply?: string }
export type Scene = {
  speaker: Speaker
  pages: readonly Page[]
  /** The pages on which Lyss giggles. */
  giggles?: readonly number[]
}

const pages = (...texts: [line: string, reply: string][]): Page[] => texts.map(([line, reply]) => ({ line, reply }))

/** The scenes by grade, after the first one, whose texts are interface texts. */
export const storyScenes: Readonly<Record<string, Scene>> = {
  1: {
    speaker: 'Lyss',
    giggles: [0, 2],
    pages: pages(
      [
        'They let you in! You belong to the Institution now.\n\nDo you know that nobody from below has ever done that?',
        'Really? I am the first one?',
      ],
      [
        'The very first! Everybody wants to see you.\n\nEverybody but the Director. He only meets those who graduate.',
        'Then I will graduate.',
      ],
      ['I like that! Look, the Institution has gifts for you: books for the library, and a trap.', 'What do I do with a trap?'],
      [
        'You catch a beast with it! Open the map, explore an area, and see who lives there.\n\nBe careful, some of them bite.',
        'My beast bites, too!',
      ],
    ),
  },
  2: {
    speaker: 'Lyss',
    giggles: [0, 3],
    pages: pages(
      ['You passed grade one!\n\nUp in the floating city they talk about nothing else.', 'What do they say?'],
      [
        'That you learn faster than we thought. They even sent you another trap.\n\nFind a friend for your beast with it!',
        'Good idea. And the Director?',
      ],
      [
        'Who knows? Maybe you will really meet him one day.\n\nThere is no man on the island with more power.',
        'He can tell me how to get home.',
      ],
      ['Maybe he can. But first comes grade two!\n\nI have to go now. Take care of your beast, and of yourself!', 'See you soon, Lyss!'],
    ),
  },
  3: {
    speaker: 'Lyss',
    giggles: [0, 3],
    pages: pages(
      ['Grade three! You are not a beginner any more.\n\nFrom now on you are an intermediate student.', 'It feels good!'],
      [
        'It should! Most students never come this far.\n\nThe words get longer and the teachers get stricter.',
        'I am not afraid of long words.',
      ],
      ['You know, at first I did not believe that you would ever get home.\n\nNow I am beginning to believe it.', 'Thank you, Lyss.'],
      [
        'Oh, look at the sun! I have to be back in town before it is dark.\n\nAt night the forest belongs to the beasts.',
        'Hurry up, then!',
      ],
    ),
  },
  4: {
    speaker: 'Lyss',
    giggles: [0, 3],
    pages: pages(
      ['Grade four! I think you are stronger than I am now.\n\nDo not tell anybody that I said so.', 'Your secret is safe with me.'],
      ['Do you remember your first day here? I found you asleep in the forest, with leaves in your hair.', 'You gave me my first beast.'],
      [
        'And look at the two of you today!\n\nOuch … It is nothing. A mythical creature hit me on the way here.',
        'You are hurt! Who did that?',
      ],
      ['I only saw its eyes. Do not worry, I have had worse.\n\nGo on learning. One day you may have to face it!', 'I will be ready.'],
    ),
  },
  5: {
    speaker: 'Liam',
    pages: pages(
      ['So you are the one from below. I am Liam, a friend of Lyss.\n\nCongratulations on grade five!', 'Thank you! Where is Lyss?'],
      ['That is why I am here. Her wound did not heal.\n\nShe is very ill, and she is asking for you.', 'I must see her at once!'],
      ['She is in town. Please visit her.\n\nA friend and a good story are better than any medicine.', 'I know a few good stories now.'],
      [
        'Then tell them in her language. She will be proud of you.\n\nI have to fly back to the floating city. Farewell!',
        'Farewell, Liam!',
      ],
    ),
  },
  6: {
    speaker: 'Lyss',
    giggles: [1],
    pages: pages(
      [
        'Look who is on her feet again!\n\nAnd look who has passed grade six. You are an advanced student now.',
        'I am so glad that you are well!',
      ],
      ['It was your stories. You still mix up a word or two, but I laughed so much that I forgot to be ill!', 'Which words?'],
      ['I will not tell. Study, and you will find out!\n\nFrom here on everything gets harder.', 'Then I will study harder.'],
      [
        'Train for the arena, too. That is where you show what you and your beast can do.\n\nI will be watching from the stands!',
        'I will look for you there.',
      ],
    ),
  },
  7: {
    speaker: 'Lyss',
    giggles: [2],
    pages: pages(
      ['Grade seven! Do you notice how people look at you in town?', 'They are whispering. Why?'],
      ['You are becoming famous!\n\nThe baker has named a cake after your beast.', 'Is it good?'],
      [
        'It is as sweet as your beast, and just as hard to cut.\n\nBut cakes are forgotten. A real name is made in the arena.',
        'What is so special about it?',
      ],
      [
        'It is the greatest competition on the island.\n\nWhoever is good there is known everywhere, up to the floating city.',
        'Even to the Director?',
      ],
      ['To him above all. He never misses a season.\n\nSo give him something to see!', 'He will see me!'],
    ),
  },
  8: {
    speaker: 'Lyss',
    giggles: [1],
    pages: pages(
      ['This is it. The final grade!\n\nThree more teachers, and you have finished the Institution.', 'I can hardly believe it.'],
      ['I can. I told everybody so from the first day.\n\nWell … from the third.', 'What comes after it?'],
      ['Glory, if you want it. The highest honor is to finish a season of the arena in first place.', 'What happens then?'],
      [
        'Your name goes into the hall of fame, and it stays there forever.\n\nThe second and the third are remembered, too.',
        'I want to be in that hall.',
      ],
      ['Then you know what to do. Win your grade, win your battles, and never stop learning.', 'Here I go!'],
    ),
  },
  L1: {
    speaker: 'Lyss',
    pages: pages(
      [
        'You did it. You graduated from the Institution!\n\nI am sorry, I have something in my eye.',
        'I could not have done it without you.',
      ],
      ['Now the whole island is open to you: the exams, the League and the arena.\n\nYou will not be bored.', 'And the Director?'],
      [
        'He sent a message! Listen: "Walk down Brightway Road, to its end in the south.\n\nThere I will tell you the secret of the way home."',
        'Why so far away?',
      ],
      [
        'Because the road is full of legendary beasts. Only the best ever get through.\n\nHe wants to see whether you are one of them.',
        'I will start today.',
      ],
      [
        'Before you go, may I ask you for something?\n\nIf you like our island, leave a review in the app store. It helps others to find us.',
        'I will think of it!',
      ],
      ['And tell your friends and your teachers about us.\n\nNow go. The road is waiting for you!', 'Goodbye, Lyss!'],
    ),
  },
  L11: {
    speaker: 'Liam',
    pages: pages(
      ['There you are! Ten legendary beasts behind you already.\n\nYou are faster than I was.', 'Are you walking this road, too?'],
      ['I try to. The beasts of the south are like no others.\n\nTrap one if you can, and you will see.', 'I will keep a trap ready.'],
      ['Have you played online lately? After this road, the other players will seem easy to you.', 'I will try it out!'],
      ['They say that the Director waits at level 100.\n\nNobody knows for sure. Nobody came back to tell.', 'Then I will be the first.'],
    ),
  },
  L26: {
    speaker: 'Lyss',
    pages: pages(
      ['Wait for me! You walk so fast …\n\nI found something out about the Director.', 'Tell me!'],
      ['It is about his beast. He rides a Golden Pegasus!\n\nIt is the rarest beast of all.', 'Has anybody ever beaten it?'],
      ['Not that I know of. So take your time, and make your beasts strong.', 'Are you coming with me?'],
      ['I wish I could. But from here on the road is too dangerous for me.\n\nI have to turn back.', 'You have come so far with me.'],
      ['Promise me one thing. When you are famous, or back home, do not forget me.', 'I will never forget you. I promise!'],
    ),
  },
  L51: {
    speaker: 'Liam',
    pages: pages(
      ['Fifty levels! You are halfway to the Director.\n\nSit down for a moment. You have earned it.', 'My feet agree with you.'],
      [
        'The second half is harder than the first. You will need better beasts.\n\nLook for the rare ones, and trap them.',
        'I know some good places.',
      ],
      [
        'And be kind to them. Feed them, pet them, let them fight.\n\nA loyal beast does things that no other can do.',
        'Mine even sleeps on my feet.',
      ],
      ['Then you have nothing to fear! Well, almost nothing.\n\nThere is still me.', 'You?'],
      ['I am going back to the road. Let us see who gets to the Director first!', 'You are on!'],
    ),
  },
  L76: {
    speaker: 'Liam',
    pages: pages(
      ['Seventy-five down, twenty-five to go.\n\nYou have won our race, you know.', 'Do you give up?'],
      [
        'I have to. The last beast almost had me for breakfast.\n\nThe road has become too dangerous for me.',
        'I am glad that you are safe.',
      ],
      [
        'Nobody I know has ever come as far as you.\n\nNow it is only you, your beasts and the Director.',
        'I will say hello to him for you.',
      ],
      [
        'Do that! And when you are back, fight in the arena.\n\nI hope to watch you there, with a big bag of nuts.',
        'I will save you a seat!',
      ],
    ),
  },
  L100: {
    speaker: 'The Director',
    pages: pages(
      [
        'So you have come. I have followed you since the day you fell from the sky.\n\nYou speak our language well.',
        'You have been watching me?',
      ],
      [
        'Every lesson and every battle. I had to know who you are.\n\nThe secret that you want could put every beast of this island in danger.',
        'I would never harm a beast.',
      ],
      [
        'Those are words, and words are easy for you now.\n\nShow me. I will tell the secret only to somebody who can beat me.',
        'And if I lose?',
      ],
      ['Then you come back and try again. That is how one learns.\n\nAre you ready?', 'I am ready!'],
    ),
  },
  L101: {
    speaker: 'The Director',
    pages: pages(
      ['In all these years nobody has ever beaten me.\n\nMy Pegasus bows to you, and so do I.', 'It was a great battle.'],
      ['You have earned the secret. Come closer.\n\nThere is a way home, and it leads through the sky.', 'Through the sky?'],
      ['Only a Golden Pegasus can carry you below. No other beast flies so far.', 'Can I borrow yours?'],
      [
        'I wish it were so easy. A Golden Pegasus bonds with one person only, and for life.\n\nYou must find your own.',
        'Where do I find it?',
      ],
      [
        'Nobody finds it. It shows itself, and only to somebody who has trapped every kind of beast on the island.',
        'Every kind? That is a lot of traps.',
      ],
      ['And a lot of words to learn on the way.\n\nTake your time. The island is a good place to be.', 'It is. I have friends here.'],
      ['I hope to be one of them. And I want a rematch!\n\nWe will meet in the arena.', 'See you there, Director!'],
    ),
  },
}
