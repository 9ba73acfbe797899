import type { Talks } from './talkRecords'

const hello = 'Salut ! / Bonjour / Coucou'
const bye = 'Au revoir ! / Salut / À bientôt / À plus / À demain / Ciao'
const fineAndYou = 'Bien, et toi ? / Ça va, et toi / Bien, merci, et toi / Bien, et vous'
const andYou = 'Et toi ? / Et vous'
const welcome = "De rien. / Je t'en prie / Je vous en prie / Il n'y a pas de quoi"

export const french: Talks = {
  lyss: [
    [
      ['Salut ! Je suis Lyss.', hello],
      ['Comment vas-tu ?', fineAndYou],
      ['Très bien, merci !', "D'où viens-tu ? / Tu viens d'où / D'où est-ce que tu viens / D'où venez-vous / D'où es-tu / Tu es d'où"],
      ['Je viens de Quillmere. Et toi ?', 'Je viens / Je suis de / Je suis né', "d'Espagne."],
      ['Quel beau pays !', 'Quel âge as-tu ? / Tu as quel âge / Quel âge est-ce que tu as / Quel âge avez-vous'],
      ["J'ai seize ans. Et toi, quel âge as-tu ?", "J'ai", '20 ans.'],
      ['Je dois rentrer maintenant. À plus tard !', bye],
    ],
    [
      ['Bonjour !', 'Bonjour !'],
      ["Qu'est-ce que tu fais aujourd'hui ?", 'Rien, et toi ? / Rien, et vous'],
      ['Oh, je suis très occupée.', "Que fais-tu ? / Qu'est-ce que tu fais / Tu fais quoi / Que faites-vous"],
      ["J'apprends les noms de toutes les bêtes.", 'Moi aussi.'],
      [
        'Regarde, ma robe est neuve !',
        "Ta robe est très jolie. / Ta robe est très belle / Ta robe est jolie / Ta robe est belle / Quelle jolie robe / Quelle belle robe / J'aime ta robe",
      ],
      ["Merci ! C'est très gentil.", welcome],
      ['Je dois aller en cours. Salut !', bye],
    ],
    [
      ['Bonsoir !', 'Bonsoir !'],
      ["Comment vas-tu aujourd'hui ?", fineAndYou],
      [
        'Très bien ! Ma bête a gagné un combat.',
        'Je suis content pour toi. / Je suis contente pour toi / Je suis heureux pour toi / Je suis heureuse pour toi / Je suis ravi',
      ],
      ["Qu'est-ce que tu aimes faire pendant ton temps libre ?", "J'aime / J'adore", 'lire et nager.'],
      ["Moi, j'aime jouer avec ma bête.", "Comment s'appelle ta bête ? / Ta bête s'appelle comment / Quel est le nom de ta bête"],
      ["Elle s'appelle Luna. Et la tienne ?", "Ma bête s'appelle / Elle s'appelle / Il s'appelle / Le nom de ma bête est", 'Max.'],
      [
        'Quel joli nom ! On va se promener ?',
        "Je dois partir. / Je dois y aller / Je dois m'en aller / Il faut que je parte / Il faut que j'y aille",
      ],
      ['Quel dommage ! À demain !', bye],
    ],
    [
      ['Salut, te revoilà !', hello],
      [
        'Comment vas-tu ?',
        'Comme ci, comme ça, et toi ? / Couci-couça, et toi / Bof, et toi / Pas trop mal, et toi / Comme ci, comme ça, et vous',
      ],
      ["Moi, je vais bien. Mais qu'est-ce que tu as ?", 'Je suis perdu. / Je me suis perdu'],
      ["Je peux t'aider. Qu'est-ce que tu cherches ?", 'Où est / Où sont / Où se trouve', 'la bibliothèque ?'],
      ['Va tout droit, puis tourne à gauche.', 'Merci beaucoup. / Un grand merci / Mille mercis'],
      ["Ce n'était rien. Bonne chance !", bye],
    ],
  ],
  liam: [
    [
      [
        'Bonjour !',
        'Bonjour, comment vas-tu ? / Salut, comment vas-tu / Bonjour, ça va / Salut, ça va / Bonjour, comment ça va / Salut, comment ça va / Bonjour, comment allez-vous',
      ],
      ['Je vais bien. Et toi ?', 'Bien, merci. / Ça va, merci'],
      [
        'Ça me fait plaisir.',
        "Comment t'appelles-tu ? / Comment tu t'appelles / Tu t'appelles comment / Quel est ton nom / Comment vous appelez-vous",
      ],
      ["Je m'appelle Liam. Et toi, comment t'appelles-tu ?", "Je m'appelle / Mon nom est / Je suis", 'Anna.'],
      ['Enchanté !', 'Moi aussi, enchanté. / Moi aussi / Moi de même / Enchanté'],
      ["D'où viens-tu ?", 'Je viens / Je suis de / Je suis né', "d'Espagne."],
      ["J'aimerais y aller un jour.", andYou],
      ['Je suis né ici, dans une maison pleine de bêtes.', 'Très intéressant.'],
      ['Elles ont faim maintenant. Au revoir !', bye],
    ],
    [
      [
        'Bon après-midi !',
        'Bon après-midi, comment vas-tu ? / Bonjour, comment vas-tu / Bon après-midi, ça va / Bonjour, ça va / Bonjour, comment ça va / Bonjour, comment allez-vous',
      ],
      ['Bien. Et toi ?', 'Très bien, merci.'],
      ['Est-ce que Quillmere te plaît ?', 'Oui, beaucoup. / Oui, énormément / Oui, ça me plaît beaucoup'],
      ['Quel âge as-tu ?', "J'ai", '20 ans.'],
      [
        'Tu fais plus jeune !',
        'Merci, et quel âge as-tu ? / Merci, quel âge as-tu / Merci, et toi, quel âge as-tu / Merci, et tu as quel âge / Merci, et toi, tu as quel âge',
      ],
      ["C'est un secret. Je ne le dis à personne.", 'Je comprends.'],
      ['Sais-tu où est ma bête ?', 'Je ne sais pas. / Je sais pas'],
      ['Alors je dois la chercher. Salut !', 'Salut ! / Au revoir / À bientôt / À plus / Ciao'],
    ],
    [
      ['Bonsoir !', 'Bonsoir !'],
      [
        "Comment s'est passée ta journée ?",
        'Tranquille, et la tienne ? / Calme, et la tienne / Détendue, et la tienne / Reposante, et la tienne / Tranquille, et la vôtre',
      ],
      ["Elle a été très longue. Tu veux un peu d'eau ?", "Merci, oui. / Oui, merci / Oui, s'il te plaît / Oui, je veux bien"],
      ['Tu as de la force. Que fais-tu pour ça ?', 'Je marche beaucoup. / Je me promène beaucoup'],
      ["C'est très bon pour la santé.", andYou],
      ["Je m'entraîne avec ma bête tous les matins.", 'Intéressant.'],
      ['Demain, nous avons un combat important.', 'Bonne chance ! / Bon courage'],
    ],
    [
      ['Salut ! Ça fait plaisir de te voir !', "Salut, mon ami ! / Bonjour, mon ami / Salut, l'ami"],
      ['Comment vas-tu ?', fineAndYou],
      [
        "Pas très bien. J'ai mal au bras.",
        "Que s'est-il passé ? / Qu'est-ce qui s'est passé / Il s'est passé quoi / Qu'est-ce qui est arrivé / Qu'est-ce qui t'est arrivé",
      ],
      ["Je suis tombé d'un dragon.", 'Remets-toi vite ! / Bon rétablissement / Guéris vite / Rétablis-toi vite / Soigne-toi bien'],
      ["Merci. C'est très gentil.", welcome],
    ],
  ],
}
