/*
 * Holds the French small talk as plain data, with nothing computed when the module loads. A record
 * keyed by speaker gives each of the two speakers several talks, and a talk is an ordered list of
 * exchanges pairing a spoken line with the answers that fit it. Stock answers that recur are kept
 * in constants above the record, so one edit there reaches every exchange that uses them. The
 * record leaves through index.ts, where it is filed under the name French.
 */
import type { Talks } from './talkRecords'

/**
 * Variants are set apart by a slash with a space on each side. Only the first is written as a
 * finished sentence with its closing mark, here with the French space before it; the later ones go
 * without. Lyss's second talk lists the same three greetings but opens with Bonjour to match her
 * line, so it doesn't share this constant.
 */
const hello = 'Salut ! / Bonjour / Coucou'
/**
 * Closes all four of Lyss's talks and Liam's first. Salut appears here and among the greetings
 * because French uses it both for meeting and for parting. Liam's second talk ends on a shorter
 * list of its own that starts with Salut, echoing what he has just said.
 */
const bye = "Au revoir ! / Salut / À bientôt / À plus / À demain / À tout à l'heure / À la prochaine / Bonne journée / Bonne soirée / Ciao"
/**
 * Each variant gives good news and then hands the question back, since the speaker's next line
 * replies to it: in Lyss's first talk, "Bien, et toi ?" is followed by "Très bien, merci !". A
 * variant without the returned question would leave that reply hanging. Lyss's fourth talk has its
 * own so-so answers, because she goes on to ask what is wrong.
 */
const fineAndYou =
  'Bien, et toi ? / Ça va, et toi / Super, et toi / Pas mal, et toi / En forme, et toi / Bien, et vous / Ça va, et vous / Bien, comment vas-tu'
/**
 * Used only by Liam, after a remark about himself or about health. It prompts his next line, such
 * as "Je suis né ici", so it has to stay a question. The familiar and the polite form are both
 * listed.
 */
const andYou = 'Et toi ? / Et vous'
/**
 * Follows a thank-you, once from each speaker. Both "Je t'en prie" and "Je vous en prie" are
 * there, so the familiar and the polite address are covered.
 */
const welcome = "De rien. / Je t'en prie / Je vous en prie / Pas de quoi / Avec plaisir / Ce n'est rien"

/**
 * Exchanges depend on their order, because a line often replies to the answer before it: "Quel âge
 * as-tu ?" is followed by "J'ai seize ans". Moving or dropping a row breaks that chain. Where a
 * row has a third string, the second holds ways to begin and the third an ending, so "J'ai" with
 * "20 ans." reads "J'ai 20 ans."; the closing mark then sits on the ending. Lines agree with their
 * speaker: Lyss is "occupée", Liam is "né" and "tombé".
 */
export const french: Talks = {
  lyss: [
    [
      ['Salut ! Je suis Lyss.', hello],
      ['Comment vas-tu ?', fineAndYou],
      [
        'Très bien, merci !',
        "D'où viens-tu ? / Tu viens d'où / D'où est-ce que tu viens / D'où venez-vous / D'où es-tu / Tu es d'où / De quel pays viens-tu / De quel pays es-tu",
      ],
      ['Je viens de Quillmere. Et toi ?', "Je viens / Je suis / J'habite", "d'Espagne."],
      ['Quel beau pays !', 'Quel âge as-tu ? / Tu as quel âge / Quel âge est-ce que tu as / Quel âge avez-vous / Quel est ton âge'],
      ["J'ai seize ans. Et toi, quel âge as-tu ?", "J'ai", '20 ans.'],
      ['Je dois rentrer maintenant. À plus tard !', bye],
    ],
    [
      ['Bonjour !', 'Bonjour ! / Salut / Coucou'],
      ["Qu'est-ce que tu fais aujourd'hui ?", 'Rien, et toi ? / Rien, et vous / Pas grand-chose, et toi'],
      ['Oh, je suis très occupée.', "Que fais-tu ? / Qu'est-ce que tu fais / Tu fais quoi / Que faites-vous / Qu'est-ce que vous faites"],
      ["J'apprends les noms de toutes les bêtes.", 'Moi aussi.'],
      [
        'Regarde, ma robe est neuve !',
        "Ta robe est très jolie. / Ta robe est très belle / Ta robe est jolie / Ta robe est belle / Quelle jolie robe / Quelle belle robe / J'aime ta robe / J'aime bien ta robe / Elle est très jolie / Elle est très belle / Elle est jolie / Elle est belle / Elle est magnifique",
      ],
      ["Merci ! C'est très gentil.", welcome],
      ['Je dois aller en cours. Salut !', bye],
    ],
    [
      ['Bonsoir !', 'Bonsoir ! / Salut'],
      ["Comment vas-tu aujourd'hui ?", fineAndYou],
      [
        'Très bien ! Ma bête a gagné un combat.',
        'Je suis content pour toi. / Je suis contente pour toi / Je suis heureux pour toi / Je suis heureuse pour toi / Je suis ravi / Félicitations / Bravo / Ça me fait plaisir',
      ],
      ["Qu'est-ce que tu aimes faire pendant ton temps libre ?", "J'aime / J'adore / Je préfère", 'lire et nager.'],
      [
        "Moi, j'aime jouer avec ma bête.",
        "Comment s'appelle ta bête ? / Ta bête s'appelle comment / Quel est le nom de ta bête / Elle s'appelle comment / Comment s'appelle-t-elle",
      ],
      ["Elle s'appelle Luna. Et la tienne ?", "Ma bête s'appelle / Elle s'appelle / Il s'appelle / Le nom de ma bête est", 'Max.'],
      [
        'Quel joli nom ! On va se promener ?',
        "Je dois partir. / Je dois y aller / Je dois m'en aller / Il faut que je parte / Il faut que j'y aille / Je dois rentrer",
      ],
      ['Quel dommage ! À demain !', bye],
    ],
    [
      ['Salut, te revoilà !', hello],
      [
        'Comment vas-tu ?',
        'Comme ci, comme ça, et toi ? / Couci-couça, et toi / Bof, et toi / Pas trop mal, et toi / Moyen, et toi / Ça peut aller, et toi / Comme ci, comme ça, et vous',
      ],
      ["Moi, je vais bien. Mais qu'est-ce que tu as ?", 'Je suis perdu. / Je me suis perdu'],
      ["Je peux t'aider. Qu'est-ce que tu cherches ?", 'Où est / Où sont / Où se trouve / Je cherche', 'la bibliothèque ?'],
      ['Va tout droit, puis tourne à gauche.', 'Merci beaucoup. / Merci'],
      ['De rien ! Bonne chance !', bye],
    ],
  ],
  liam: [
    [
      [
        'Bonjour !',
        'Bonjour, comment vas-tu ? / Salut, comment vas-tu / Bonjour, ça va / Salut, ça va / Bonjour, comment ça va / Salut, comment ça va / Bonjour, comment allez-vous',
      ],
      ['Je vais bien. Et toi ?', 'Bien, merci. / Ça va, merci / Je vais bien / Ça va bien'],
      [
        'Ça me fait plaisir.',
        "Comment t'appelles-tu ? / Comment tu t'appelles / Tu t'appelles comment / Quel est ton nom / Comment vous appelez-vous",
      ],
      ["Je m'appelle Liam. Et toi, comment t'appelles-tu ?", "Je m'appelle / Mon nom est / Je suis", 'Anna.'],
      ['Enchanté !', 'Moi aussi, enchanté. / Moi aussi / Moi de même / Enchanté / Également'],
      ["D'où viens-tu ?", "Je viens / Je suis / J'habite", "d'Espagne."],
      ["J'aimerais y aller un jour.", andYou],
      ['Je suis né ici, dans une maison pleine de bêtes.', 'Très intéressant. / Intéressant / Passionnant'],
      ['Elles ont faim maintenant. Au revoir !', bye],
    ],
    [
      [
        'Bonjour !',
        'Bonjour, comment vas-tu ? / Bonjour, ça va / Bonjour, comment ça va / Bonjour, comment allez-vous / Salut, comment vas-tu / Salut, ça va / Salut, comment ça va / Bon après-midi, comment vas-tu / Bon après-midi, ça va',
      ],
      ['Bien. Et toi ?', 'Très bien, merci.'],
      ['Est-ce que Quillmere te plaît ?', "Oui, beaucoup. / Oui, énormément / Oui, ça me plaît / Oui, j'adore / Oui, j'aime"],
      ['Quel âge as-tu ?', "J'ai", '20 ans.'],
      [
        'Tu fais plus jeune !',
        'Merci, et quel âge as-tu ? / Merci, quel âge as-tu / Merci, et toi, quel âge as-tu / Merci, et tu as quel âge / Merci, et toi, tu as quel âge',
      ],
      ["C'est un secret. Je ne le dis à personne.", "Je comprends. / Je vois / D'accord"],
      ['Sais-tu où est ma bête ?', 'Je ne sais pas. / Je sais pas / Aucune idée'],
      ['Alors je dois la chercher. Salut !', 'Salut ! / Au revoir / À bientôt / À plus / Ciao'],
    ],
    [
      ['Bonsoir !', 'Bonsoir ! / Salut'],
      [
        "Comment s'est passée ta journée ?",
        'Tranquille, et la tienne ? / Calme, et la tienne / Détendue, et la tienne / Reposante, et la tienne / Bien, et la tienne / Bonne, et la tienne / Tranquille, et la vôtre / Bien, et la vôtre / Tranquille, et toi / Bien, et toi',
      ],
      [
        "Elle a été très longue. Tu veux un peu d'eau ?",
        "Oui, merci. / Oui, s'il te plaît / Merci, oui / Oui, je veux bien / Volontiers / Avec plaisir",
      ],
      ['Tu es en pleine forme ! Comment tu fais ?', 'Je marche beaucoup. / Je me promène beaucoup / Je fais beaucoup de marche'],
      ["C'est très bon pour la santé.", andYou],
      ["Je m'entraîne avec ma bête tous les matins.", 'Intéressant.'],
      ['Demain, nous avons un combat important.', 'Bonne chance ! / Bon courage'],
    ],
    [
      ['Salut ! Ça fait plaisir de te voir !', 'Salut, mon ami ! / Salut / Bonjour / Coucou'],
      ['Comment vas-tu ?', fineAndYou],
      [
        "Pas très bien. J'ai mal au bras.",
        "Que s'est-il passé ? / Qu'est-ce qui s'est passé / Il s'est passé quoi / Qu'est-ce qui est arrivé / Qu'est-ce qui t'est arrivé / Qu'est-ce que tu as",
      ],
      ["Je suis tombé d'un dragon.", 'Bon rétablissement ! / Remets-toi vite / Guéris vite / Rétablis-toi vite / Soigne-toi bien'],
      ["Merci. C'est très gentil.", welcome],
    ],
  ],
}
