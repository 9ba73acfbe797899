import type { Talks } from './talkRecords'

const hello = 'Hello! / Hi / Hey'
const bye = 'Goodbye! / Bye / See you / Good night / Take care'
const fine = ['Good', 'Fine', 'Well', 'Great', 'Okay', 'OK', 'All right', 'Not bad']
const fineAndYou = fine
  .map(mood => `${mood}, and you? / ${mood}, how are you / ${mood}, what about you / ${mood}, how about you`)
  .join(' / ')
const fineThanks = fine.map(mood => `${mood}, thanks. / ${mood}, thank you / I'm ${mood} / I am ${mood}`).join(' / ')
const andYou = 'And you? / What about you / How about you'
const welcome = "You're welcome. / You are welcome / No problem / Don't mention it / Not at all / My pleasure"
const interesting = "Very interesting. / Interesting / That's cool / That's great / Wow"

export const english: Talks = {
  lyss: [
    [
      ["Hi! I'm Lyss.", hello],
      ['How are you?', fineAndYou],
      ['Very well, thank you!', 'Where are you from? / Where do you come from'],
      ['I am from Quillmere. And you?', "I am from / I'm from / I come from", 'Spain.'],
      ['What a beautiful country!', "How old are you? / What is your age / What's your age"],
      ['I am sixteen. And how old are you?', "I am / I'm", '20 years old.'],
      ['I have to go home now. See you later!', bye],
    ],
    [
      ['Good morning!', `Good morning! / ${hello}`],
      [
        'What are you doing today?',
        'Nothing, and you? / Nothing, what about you / Nothing, how about you / Not much, and you / Not much, what about you / Not much, how about you',
      ],
      ['Oh, I am very busy.', 'What are you doing?'],
      ['I am learning the names of all the beasts.', 'Me too. / So am I / I am too / Same here'],
      [
        'Look, my dress is new!',
        "Your dress is very pretty. / Pretty dress / Beautiful dress / Nice dress / Lovely dress / Your dress is pretty / Your dress is beautiful / Your dress is nice / Your dress is lovely / Your dress is very beautiful / Your dress is very nice / It's pretty / It's very pretty / It's beautiful / It's very beautiful / It is pretty / It is very pretty / It is beautiful / It is very beautiful / I like your dress / I love your dress / I like it / I love it",
      ],
      ['Thank you! You are very kind.', welcome],
      ['I have to go to class. Bye!', bye],
    ],
    [
      ['Good evening!', `Good evening! / ${hello}`],
      ['How are you today?', fineAndYou],
      [
        'Very well! My beast has won a battle.',
        "I'm happy for you. / I am happy for you / I'm glad / I am glad / I'm so happy for you / I am very happy for you / Congratulations / That's great",
      ],
      ['What do you like to do in your free time?', 'I like / I love / I enjoy', 'to read and to swim.'],
      [
        'I like to play with my beast.',
        "What is your beast's name? / What's your beast's name / What is the name of your beast / What's the name of your beast / What is your beast called / What's your beast called / What is its name / What's its name / What is her name / What's her name / What is his name / What's his name",
      ],
      [
        'Her name is Luna. And what is the name of yours?',
        "My beast's name is / Its name is / His name is / Her name is / My beast is called / It's called / He's called / She's called / The name of my beast is",
        'Max.',
      ],
      [
        'What a pretty name! Shall we go for a walk?',
        "I have to go. / I must go / I've got to go / I need to go / I have to leave / I must leave / I need to leave",
      ],
      ['What a pity! See you tomorrow!', bye],
    ],
    [
      ['Hello again!', hello],
      ['How are you?', 'So-so, and you? / Not so good, and you / Not very well, and you / Not great, and you / Not bad, and you'],
      ['I am fine. But what is wrong?', "I'm lost. / I am lost / I got lost / I don't know where I am"],
      ['I can help you. What are you looking for?', "Where is / Where's / Where are / I'm looking for / I am looking for", 'the library?'],
      ['Go straight on, and then turn left.', 'Thank you very much. / Thank you / Thanks'],
      ["Don't mention it. Good luck!", bye],
    ],
  ],
  liam: [
    [
      ['Hello!', "Hello, how are you? / Hi, how are you / Hey, how are you / Hello, how's it going / Hi, how's it going"],
      ['I am well. And you?', fineThanks],
      ['I am happy to hear that.', "What is your name? / What's your name"],
      ['My name is Liam. And what is your name?', "My name is / My name's / I'm / I am", 'Ana.'],
      [
        'Nice to meet you!',
        'Nice to meet you too. / Nice to meet you / Pleased to meet you / Good to meet you / Glad to meet you / You too',
      ],
      ['Where are you from?', "I am from / I'm from / I come from", 'Spain.'],
      ['I would like to go there one day.', andYou],
      ['I was born here, in a house full of beasts.', interesting],
      ['They are hungry now. Goodbye!', bye],
    ],
    [
      ['Good afternoon!', 'Good afternoon, how are you? / Hello, how are you / Hi, how are you'],
      ['Fine. And you?', `Very well, thanks. / ${fineThanks}`],
      ['Do you like Quillmere?', 'Yes, very much. / Yes, a lot / Yes, I do / Yes, I like it / Yes, I love it / I like it / I love it'],
      ['How old are you?', "I am / I'm", '20 years old.'],
      ['You look younger!', 'Thanks, and how old are you? / How old are you / Thanks, and you / Thank you, and you'],
      ["That is a secret. I don't tell anybody.", 'I understand. / I see / All right'],
      ['Do you know where my beast is?', "I don't know. / I do not know / No idea / No, I don't / No, sorry"],
      ['Then I have to look for it. Bye!', `Bye! / ${bye}`],
    ],
    [
      ['Good evening!', `Good evening! / ${hello}`],
      [
        'How was your day?',
        ['Relaxed', 'Relaxing', 'Quiet', ...fine]
          .map(mood => `${mood}, and yours? / ${mood}, how was yours / ${mood}, what about yours`)
          .join(' / '),
      ],
      ['Very long. Would you like some water?', 'Yes, please. / Yes, thanks / Yes, thank you / Thanks, yes / Thank you, yes'],
      ['You look fit! How do you do it?', 'I walk a lot. / I walk / I go for walks / I go for a walk'],
      ['That is very healthy.', andYou],
      ['I train with my beast every morning.', `Interesting. / ${interesting}`],
      ['Tomorrow we have an important battle.', 'Good luck! / Best of luck'],
    ],
    [
      ['Hello! It is good to see you!', `Hello, friend! / ${hello} / Good to see you too / Nice to see you too`],
      ['How are you?', fineAndYou],
      ['Not very well. My arm hurts.', "What happened? / What's wrong / What is wrong / What's the matter / What is the matter"],
      ['I fell off a dragon.', 'Get well soon! / Get well / Feel better / I hope you feel better'],
      ['Thank you. You are very kind.', welcome],
    ],
  ],
}
