import type { Talks } from './talkRecords'

const bye = 'Goodbye! / Bye / See you'
const fineAndYou = 'Good, and you? / Fine, and you? / Well, and you? / Good, how are you? / Fine, how are you?'
const andYou = 'And you? / What about you?'
const welcome = "You're welcome. / You are welcome"

export const english: Talks = {
  lyss: [
    [
      ["Hi! I'm Lyss.", 'Hello! / Hi'],
      ['How are you?', fineAndYou],
      ['Very well, thank you!', 'Where are you from?'],
      ['I am from Quillmere. And you?', "I am from / I'm from", 'Spain.'],
      ['What a beautiful country!', 'How old are you?'],
      ['I am sixteen. And how old are you?', "I am / I'm", '20 years old.'],
      ['I have to go home now. See you later!', bye],
    ],
    [
      ['Good morning!', 'Good morning!'],
      ['What are you doing today?', 'Nothing, and you? / Nothing, what about you?'],
      ['Oh, I am very busy.', 'What are you doing?'],
      ['I am learning the names of all the beasts.', 'Me too. / So am I'],
      ['Look, my dress is new!', 'Your dress is very pretty. / Your dress is very beautiful / Your dress is very nice / I like your dress'],
      ['Thank you! You are very kind.', welcome],
      ['I have to go to class. Bye!', bye],
    ],
    [
      ['Good evening!', 'Good evening!'],
      ['How are you today?', fineAndYou],
      ['Very well! My beast has won a battle.', "I'm happy for you. / I am happy for you / I'm glad for you / I am glad for you"],
      ['What do you like to do in your free time?', 'I like', 'to read and to swim.'],
      [
        'I like to play with my beast.',
        "What is your beast's name? / What's your beast's name? / What is your beast called? / What is its name?",
      ],
      [
        'Her name is Luna. And what is the name of yours?',
        "My beast's name is / Its name is / His name is / Her name is / My beast is called",
        'Max.',
      ],
      ['What a pretty name! Shall we go for a walk?', "I have to go. / I must go / I've got to go"],
      ['What a pity! See you tomorrow!', 'Goodbye! / Bye / See you tomorrow'],
    ],
    [
      ['Hello again!', 'Hello! / Hi'],
      ['How are you?', 'So-so, and you?'],
      ['I am fine. But what is wrong?', "I'm lost. / I am lost"],
      ['I can help you. What are you looking for?', 'Where is / Where are', 'the library?'],
      ['Go straight on, and then turn left.', 'Thank you very much. / Thanks a lot / Many thanks'],
      ['It was nothing. Good luck!', bye],
    ],
  ],
  liam: [
    [
      ['Hello!', 'Hello, how are you? / Hi, how are you?'],
      ['I am well. And you?', 'Good, thanks. / Fine, thanks / Well, thanks / Good, thank you / Fine, thank you'],
      ['I am happy to hear that.', "What is your name? / What's your name?"],
      ['My name is Liam. And what is your name?', "My name is / I'm / I am", 'Ana.'],
      ['Nice to meet you!', 'Nice to meet you too.'],
      ['Where are you from?', "I am from / I'm from", 'Spain.'],
      ['I would like to go there one day.', andYou],
      ['I was born here, in a house full of beasts.', "Very interesting. / That's very interesting"],
      ['They are hungry now. Goodbye!', bye],
    ],
    [
      ['Good afternoon!', 'Good afternoon, how are you?'],
      ['Fine. And you?', 'Very well, thanks. / Very well, thank you / Very good, thanks'],
      ['Do you like Quillmere?', 'Yes, very much. / Yes, a lot'],
      ['How old are you?', "I am / I'm", '20 years old.'],
      ['You look younger!', 'Thanks, and how old are you? / Thank you, and how old are you?'],
      ['That is a secret. I tell nobody.', 'I understand.'],
      ['Do you know where my beast is?', "I don't know. / I do not know"],
      ['Then I have to look for it. Bye!', 'Bye! / Goodbye / See you'],
    ],
    [
      ['Good evening!', 'Good evening!'],
      ['How was your day?', 'Relaxed, and yours?'],
      ['Very long. Would you like some water?', 'Thanks, yes. / Thank you, yes / Yes, thanks / Yes, thank you / Yes, please'],
      ['You look strong. What do you do for it?', 'I walk a lot.'],
      ['That is very healthy.', andYou],
      ['I train with my beast every morning.', "Interesting. / That's interesting"],
      ['Tomorrow we have an important battle.', 'Good luck!'],
    ],
    [
      ['Hello! It is good to see you!', 'Hello, friend! / Hi, friend / Hello, my friend'],
      ['How are you?', fineAndYou],
      ['Not very well. My arm hurts.', 'What happened?'],
      ['I fell off a dragon.', 'Get well soon! / Get well'],
      ['Thank you. You are very kind.', welcome],
    ],
  ],
}
