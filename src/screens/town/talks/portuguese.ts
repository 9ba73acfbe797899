import type { Talks } from './talkRecords'

const hello = 'Olá! / Oi'
const bye = 'Tchau! / Adeus / Até logo / Até mais / Até amanhã / Até breve'
const fineAndYou = 'Bem, e você? / Bem, obrigado, e você / Bem, obrigada, e você / Tudo bem, e com você / Bem, e tu'
const andYou = 'E você? / E tu'
const welcome = 'De nada. / Por nada / Não há de quê / Imagina'

export const portuguese: Talks = {
  lyss: [
    [
      ['Olá! Eu sou a Lyss.', hello],
      ['Como você está?', fineAndYou],
      ['Muito bem, obrigada!', 'De onde você é? / Você é de onde / De onde você vem / De onde és'],
      ['Sou de Quillmere. E você?', 'Sou / Eu sou / Venho', 'da Espanha.'],
      ['Que país bonito!', 'Quantos anos você tem? / Você tem quantos anos / Qual é a sua idade / Quantos anos tens'],
      ['Tenho dezesseis anos. E você, quantos anos tem?', 'Tenho', '20 anos.'],
      ['Agora tenho que ir para casa. Até logo!', bye],
    ],
    [
      ['Bom dia!', 'Bom dia!'],
      ['O que você vai fazer hoje?', 'Nada, e você? / Nada, e tu'],
      ['Ah, eu estou muito ocupada.', 'O que você está fazendo? / O que você faz / O que está fazendo / O que estás a fazer'],
      ['Estou aprendendo os nomes de todas as feras.', 'Eu também.'],
      [
        'Olha, meu vestido é novo!',
        'Seu vestido é muito bonito. / Seu vestido é muito lindo / Seu vestido é lindo / Seu vestido é bonito / Que vestido bonito / Que vestido lindo / Gosto do seu vestido',
      ],
      ['Obrigada! É muita gentileza.', welcome],
      ['Tenho que ir para a aula. Tchau!', bye],
    ],
    [
      ['Boa noite!', 'Boa noite!'],
      ['Como você está hoje?', fineAndYou],
      [
        'Muito bem! Minha fera ganhou uma batalha.',
        'Fico feliz por você. / Estou feliz por você / Que bom / Fico contente por você / Estou contente por você / Fico feliz',
      ],
      ['O que você gosta de fazer no tempo livre?', 'Gosto / Eu gosto / Adoro', 'de ler e de nadar.'],
      [
        'Eu gosto de brincar com minha fera.',
        'Como se chama sua fera? / Como sua fera se chama / Qual é o nome da sua fera / Como se chama a sua fera / Como a sua fera se chama',
      ],
      ['Ela se chama Luna. E a sua?', 'Minha fera se chama / Ela se chama / Ele se chama / Se chama / O nome da minha fera é', 'Max.'],
      ['Que nome bonito! Vamos dar um passeio?', 'Tenho que ir. / Preciso ir / Devo ir / Eu tenho de ir / Tenho de ir'],
      ['Que pena! Até amanhã!', bye],
    ],
    [
      ['Olá de novo!', hello],
      ['Como você está?', 'Mais ou menos, e você? / Assim assim, e você / Mais ou menos, e tu'],
      ['Eu estou bem. Mas o que foi?', 'Estou perdido. / Estou perdida / Eu me perdi / Me perdi'],
      ['Posso ajudar. O que você procura?', 'Onde fica / Onde ficam / Onde está / Onde é', 'a biblioteca?'],
      ['Siga em frente e depois vire à esquerda.', 'Muito obrigado. / Muito obrigada / Muitíssimo obrigado / Muitíssimo obrigada'],
      ['Não foi nada. Boa sorte!', bye],
    ],
  ],
  liam: [
    [
      ['Olá!', 'Olá, como você está? / Oi, como você está / Olá, tudo bem / Oi, tudo bem / Olá, como vai / Oi, como vai / Olá, como estás'],
      ['Estou bem. E você?', 'Bem, obrigado. / Bem, obrigada'],
      ['Fico feliz.', 'Como você se chama? / Qual é o seu nome / Qual é seu nome / Qual o seu nome / Como te chamas'],
      ['Eu me chamo Liam. E você, como se chama?', 'Eu me chamo / Me chamo / Meu nome é / O meu nome é / Sou', 'Ana.'],
      ['Muito prazer!', 'Prazer em conhecer você também. / O prazer é meu / Igualmente / Prazer'],
      ['De onde você é?', 'Sou / Eu sou / Venho', 'da Espanha.'],
      ['Um dia eu gostaria de ir lá.', andYou],
      ['Eu nasci aqui, numa casa cheia de feras.', 'Muito interessante. / Que interessante'],
      ['Agora elas estão com fome. Tchau!', bye],
    ],
    [
      ['Boa tarde!', 'Boa tarde, como você está? / Boa tarde, tudo bem / Boa tarde, como vai / Boa tarde, como estás'],
      ['Bem. E você?', 'Muito bem, obrigado. / Muito bem, obrigada'],
      ['Você gosta de Quillmere?', 'Sim, muito. / Sim, gosto muito / Sim, bastante / Gosto muito'],
      ['Quantos anos você tem?', 'Tenho', '20 anos.'],
      [
        'Você parece mais jovem!',
        'Obrigado, e quantos anos você tem? / Obrigada, e quantos anos você tem / Obrigado, e você, quantos anos tem / Obrigada, e você, quantos anos tem / Obrigado, quantos anos você tem / Obrigada, quantos anos você tem',
      ],
      ['É um segredo. Não conto para ninguém.', 'Entendo. / Eu entendo / Compreendo / Entendi'],
      ['Você sabe onde está minha fera?', 'Não sei. / Eu não sei'],
      ['Então tenho que procurar por ela. Tchau!', bye],
    ],
    [
      ['Boa noite!', 'Boa noite!'],
      ['Como foi o seu dia?', 'Tranquilo, e o seu? / Relaxado, e o seu / Relaxante, e o seu / Calmo, e o seu / Tranquilo, e o teu'],
      ['Muito longo. Você quer um pouco de água?', 'Obrigado, sim. / Obrigada, sim / Sim, obrigado / Sim, obrigada / Sim, por favor'],
      ['Você parece forte. O que faz para isso?', 'Eu ando muito. / Ando muito / Caminho muito / Ando bastante / Caminho bastante'],
      ['Isso é muito saudável.', andYou],
      ['Eu treino com minha fera todas as manhãs.', 'Interessante.'],
      ['Amanhã temos uma batalha importante.', 'Boa sorte!'],
    ],
    [
      ['Olá! Que bom ver você!', 'Olá, amigo! / Oi, amigo / Olá, meu amigo / Oi, meu amigo'],
      ['Como você está?', fineAndYou],
      ['Não muito bem. Meu braço está doendo.', 'O que aconteceu? / Que aconteceu / O que houve / O que foi que aconteceu'],
      ['Caí de um dragão.', 'Melhoras! / Estimo as melhoras / Fique bom logo / Melhore logo'],
      ['Obrigado. É muita gentileza.', welcome],
    ],
  ],
}
