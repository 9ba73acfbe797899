/*
 * Lays out the Portuguese conversations as nested lists: speaker, then talk, then row. A row
 * begins with the spoken line, continues with the acceptable wordings of the answer, and in some
 * cases adds an ending. Repeated answers come from the constants before the record, while rows
 * with a particular setting spell out their own. Nothing here runs beyond building these values,
 * and index.ts lists the result under the name Portuguese.
 */
import type { Talks } from './talkRecords'

/**
 * The day and afternoon greetings are included because the lines they answer, "Olá! Eu sou a
 * Lyss." and "Olá de novo!", don't say what time it is. Rows opening with "Bom dia!" or "Boa
 * noite!" have narrower lists of their own.
 */
const hello = 'Olá! / Oi / Bom dia / Boa tarde'
/**
 * Used in all of Lyss's talks and in Liam's first and second, so an edit here changes the last row
 * of six talks. The variants fit different partings, from "Até logo!" to "Até amanhã!", and have
 * to make sense after each of them.
 */
const bye = 'Tchau! / Adeus / Até logo / Até mais / Até amanhã / Até breve / Até depois / Até a próxima / A gente se vê / Nos vemos'
/**
 * Variants with "você" and with "tu" stand side by side, and "Ótimo" and "Ótima" cover both
 * genders of the person answering. One asks back without "e você", namely "Bem, como você está",
 * but it still returns the question, which is what the next line responds to. Lyss's fourth talk
 * has a separate "Mais ou menos" list, since her following line asks what the matter is.
 */
const fineAndYou =
  'Bem, e você? / Bem, e com você / Bem, e tu / Bem, e contigo / Bem, como você está / Ótimo, e você / Ótima, e você / Tudo bom, e você / Tudo certo, e você'
/**
 * Gives Liam a reason to go on: after "Um dia eu gostaria de ir lá." it leads to "Eu nasci aqui",
 * and after "Isso é muito saudável." to how he trains. Replacing it with a plain remark would make
 * those next lines come out of nowhere.
 */
const andYou = 'E você? / E tu / E o senhor'
/**
 * Replies to "É muita gentileza" from either speaker. In Liam's fourth talk it is the last row, so
 * that talk closes on this answer and not on a farewell.
 */
const welcome = 'De nada. / Por nada / Não há de quê / Não tem de quê / Não foi nada / Imagina / Imagine / Disponha'

/**
 * Thanks agree with whoever speaks: Lyss says "obrigada" and Liam "obrigado", while the learner's
 * answers list both. Keep this when moving a line from one speaker to the other. Endings in rows
 * with three strings are fitted to the first opening, so "Gosto" with "de ler e de nadar." reads
 * "Gosto de ler e de nadar."; the "de" is there because "gostar" requires it. Rows also lean on
 * each other, as when "Eu me chamo Liam" answers the question asked just before, so their order
 * matters.
 */
export const portuguese: Talks = {
  lyss: [
    [
      ['Olá! Eu sou a Lyss.', hello],
      ['Como você está?', fineAndYou],
      ['Muito bem, obrigada!', 'De onde você é? / Você é de onde / De onde você vem / De onde é você / De onde és'],
      ['Sou de Quillmere. E você?', 'Sou / Eu sou / Venho', 'da Espanha.'],
      [
        'Que país bonito!',
        'Quantos anos você tem? / Você tem quantos anos / Qual é a sua idade / Qual a sua idade / Qual é sua idade / Quantos anos tens',
      ],
      ['Tenho dezesseis anos. E você, quantos anos tem?', 'Tenho', '20 anos.'],
      ['Agora tenho que ir para casa. Até logo!', bye],
    ],
    [
      ['Bom dia!', 'Bom dia! / Olá / Oi'],
      ['O que você vai fazer hoje?', 'Nada, e você? / Nada, e tu'],
      [
        'Ah, eu estou muito ocupada.',
        'O que você está fazendo? / O que você faz / O que você tem que fazer / O que está fazendo / O que estás a fazer',
      ],
      ['Estou aprendendo os nomes de todas as feras.', 'Eu também. / Também estou'],
      [
        'Olha, meu vestido é novo!',
        'Seu vestido é muito bonito. / Seu vestido é muito lindo / Seu vestido é lindo / Seu vestido é bonito / Que vestido bonito / Que vestido lindo / Que lindo vestido / Gosto do seu vestido / Gosto muito do seu vestido / Adorei seu vestido / Adorei o seu vestido',
      ],
      ['Obrigada! É muita gentileza.', welcome],
      ['Tenho que ir para a aula. Tchau!', bye],
    ],
    [
      ['Boa noite!', 'Boa noite! / Olá / Oi'],
      ['Como você está hoje?', fineAndYou],
      [
        'Muito bem! Minha fera ganhou uma batalha.',
        'Fico feliz por você. / Fico feliz / Estou feliz por você / Estou muito feliz por você / Que bom / Que ótimo / Fico contente / Estou contente por você',
      ],
      ['O que você gosta de fazer no tempo livre?', 'Gosto / Adoro', 'de ler e de nadar.'],
      [
        'Eu gosto de brincar com minha fera.',
        'Como se chama sua fera? / Como sua fera se chama / Qual é o nome da sua fera / Qual o nome da sua fera / Qual é o nome dela / Como se chama a sua fera / Como a sua fera se chama',
      ],
      ['Ela se chama Luna. E a sua?', 'Minha fera se chama / Ela se chama / Ele se chama / Se chama / O nome da minha fera é', 'Max.'],
      ['Que nome bonito! Vamos dar um passeio?', 'Tenho que ir. / Preciso ir / Devo ir / Tenho de ir'],
      ['Que pena! Até amanhã!', bye],
    ],
    [
      ['Olá de novo!', hello],
      ['Como você está?', 'Mais ou menos, e você? / Mais ou menos, e com você / Mais ou menos, e tu / Assim assim, e você'],
      ['Eu estou bem. Mas o que foi?', 'Estou perdido. / Estou perdida / Eu me perdi / Me perdi'],
      ['Posso ajudar. O que você procura?', 'Onde fica / Onde ficam / Onde está / Onde estão / Onde é / Cadê', 'a biblioteca?'],
      ['Siga em frente e depois vire à esquerda.', 'Muito obrigado. / Muito obrigada / Obrigado / Obrigada / Valeu'],
      ['Não foi nada. Boa sorte!', bye],
    ],
  ],
  liam: [
    [
      [
        'Olá!',
        'Olá, como você está? / Oi, como você está / Olá, tudo bem / Oi, tudo bem / Olá, tudo bom / Oi, tudo bom / Olá, como vai / Oi, como vai / Olá, como está / Oi, como está / Olá, como estás',
      ],
      ['Estou bem. E você?', 'Bem, obrigado. / Bem, obrigada / Também estou bem / Ótimo, obrigado / Ótima, obrigada'],
      [
        'Fico feliz.',
        'Como você se chama? / Qual é o seu nome / Qual é seu nome / Qual o seu nome / Qual seu nome / Como se chama / Como é o seu nome / Como é seu nome / Como te chamas',
      ],
      ['Eu me chamo Liam. E você, como se chama?', 'Eu me chamo / Me chamo / Meu nome é / O meu nome é / Sou', 'Ana.'],
      ['Muito prazer!', 'Prazer em conhecer você também. / O prazer é meu / Igualmente / Prazer'],
      ['De onde você é?', 'Sou / Eu sou / Venho', 'da Espanha.'],
      ['Um dia eu gostaria de ir lá.', andYou],
      ['Eu nasci aqui, numa casa cheia de feras.', 'Muito interessante. / Que interessante / Interessante'],
      ['Agora elas estão com fome. Tchau!', bye],
    ],
    [
      [
        'Boa tarde!',
        'Boa tarde, como você está? / Boa tarde, tudo bem / Boa tarde, tudo bom / Boa tarde, como vai / Boa tarde, como está / Boa tarde, como estás / Olá, como você está / Oi, tudo bem',
      ],
      ['Bem. E você?', 'Muito bem, obrigado. / Muito bem, obrigada / Ótimo, obrigado / Ótima, obrigada'],
      ['Você gosta de Quillmere?', 'Sim, muito. / Sim, bastante / Gosto muito / Gosto bastante / Adoro / Sim, demais'],
      ['Quantos anos você tem?', 'Tenho', '20 anos.'],
      [
        'Você parece mais jovem!',
        'Obrigado, e quantos anos você tem? / Obrigada, e quantos anos você tem / Obrigado, e você, quantos anos tem / Obrigada, e você, quantos anos tem / Obrigado, quantos anos você tem / Obrigada, quantos anos você tem',
      ],
      ['É um segredo. Não conto para ninguém.', 'Entendo. / Eu entendo / Compreendo / Entendi'],
      ['Você sabe onde está minha fera?', 'Não sei. / Sei não / Não faço ideia'],
      ['Então tenho que procurar por ela. Tchau!', bye],
    ],
    [
      ['Boa noite!', 'Boa noite! / Olá / Oi'],
      [
        'Como foi o seu dia?',
        'Tranquilo, e o seu? / Relaxado, e o seu / Relaxante, e o seu / Calmo, e o seu / Bom, e o seu / Bem, e o seu / Ótimo, e o seu / Tranquilo, e o teu',
      ],
      [
        'Muito longo. Você quer um pouco de água?',
        'Sim, obrigado. / Sim, obrigada / Sim, por favor / Quero, obrigado / Quero, obrigada / Obrigado, sim / Obrigada, sim / Aceito',
      ],
      ['Você está em ótima forma! Como consegue?', 'Eu ando muito. / Ando muito / Caminho muito / Ando bastante / Caminho bastante'],
      ['Isso é muito saudável.', andYou],
      ['Eu treino com minha fera todas as manhãs.', 'Interessante. / Que legal'],
      ['Amanhã temos uma batalha importante.', 'Boa sorte! / Muita sorte / Boa batalha'],
    ],
    [
      ['Olá! Que bom ver você!', 'Olá, amigo! / Oi, amigo / Fala, amigo'],
      ['Como você está?', fineAndYou],
      ['Não muito bem. Meu braço está doendo.', 'O que aconteceu? / Que aconteceu / O que houve / O que foi / O que você fez'],
      ['Caí de um dragão.', 'Melhoras! / Fique bom logo / Fica bom logo / Melhore logo / Espero que melhore / Espero que você melhore'],
      ['Obrigado. É muita gentileza.', welcome],
    ],
  ],
}
