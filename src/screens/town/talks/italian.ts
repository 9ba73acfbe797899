/*
 * Defines the Italian talks as static data under the two speakers' names. Every talk is a sequence
 * of rows, and each row joins what is said to the wordings that answer it, sometimes with a
 * separate ending. The strings declared first are reused in several rows of both speakers' talks,
 * which keeps common replies the same throughout. The finished record is collected by index.ts
 * under the name Italian.
 */
import type { Talks } from './talkRecords'

/**
 * Ciao also belongs to the farewells below, as Italian uses it for both. In "Buongiorno!" and
 * "Buonasera!" rows the greetings are written out separately, including the two-word spellings
 * "Buon giorno" and "Buona sera".
 */
const hello = 'Ciao! / Salve / Buongiorno'
/**
 * Ends each of Lyss's talks and Liam's first one. His second talk says "Ciao!" and carries its own
 * list beginning with that word, so a change here leaves it as it is.
 */
const bye = 'Arrivederci! / Ciao / A presto / A dopo / A più tardi / A domani / Ci vediamo'
/**
 * Some variants contain more than one comma, such as "Bene, grazie, e tu", so a comma can't serve
 * as the divider; the slash does. Each one ends by asking back, which Lyss answers with "Molto
 * bene, grazie!" and Liam, in his fourth talk, with "Non molto bene".
 */
const fineAndYou =
  'Bene, e tu? / Bene, grazie, e tu / Bene, e Lei / Sto bene, e tu / Molto bene, e tu / Benissimo, e tu / Tutto bene, e tu / Bene, tu come stai'
/**
 * "Lei" with a capital is the polite form of address, and is kept apart from "lei" meaning she.
 * Liam's talks use this after "Un giorno vorrei andarci." and "Fa molto bene alla salute."; both
 * times his next line speaks of himself.
 */
const andYou = 'E tu? / E Lei'
/**
 * "Figurati" and "Si figuri" are the familiar and the polite form of one reply. Double quotes are
 * needed for the apostrophe in "Non c'è di che".
 */
const welcome = "Prego. / Di niente / Di nulla / Figurati / Si figuri / Non c'è di che / È un piacere"

/**
 * In rows with three strings the ending is worded to suit the first opening: "Vengo" with "dalla
 * Spagna." gives "Vengo dalla Spagna.", and "Dov'è" with "la biblioteca?" gives "Dov'è la
 * biblioteca?". Change the first opening and the ending may need a different preposition or
 * article. Answers that depend on the learner's gender come in both forms, as in "Mi sono perso"
 * and "Mi sono persa", while Liam's own lines stay masculine: "nato", "caduto".
 */
export const italian: Talks = {
  lyss: [
    [
      ['Ciao! Sono Lyss.', hello],
      ['Come stai?', fineAndYou],
      ['Molto bene, grazie!', "Di dove sei? / Da dove vieni / Di dov'è Lei / Da dove viene"],
      ['Sono di Quillmere. E tu?', 'Vengo / Sono', 'dalla Spagna.'],
      ['Che bel paese!', 'Quanti anni hai? / Quanti anni ha'],
      ['Ho sedici anni. E tu, quanti anni hai?', 'Ho', '20 anni.'],
      ['Ora devo andare a casa. A più tardi!', bye],
    ],
    [
      ['Buongiorno!', 'Buongiorno! / Buon giorno / Ciao / Salve'],
      ['Che cosa fai oggi?', 'Niente, e tu? / Nulla, e tu / Niente, e Lei'],
      ['Oh, io ho molto da fare.', 'Che cosa fai? / Cosa fai / Che fai / Che cosa stai facendo / Cosa stai facendo / Che stai facendo'],
      ['Imparo i nomi di tutte le bestie.', "Anch'io. / Anche io / Pure io"],
      [
        'Guarda, il mio vestito è nuovo!',
        'Il tuo vestito è molto bello. / Il tuo vestito è molto carino / Il tuo vestito è bello / Il tuo vestito è bellissimo / Che bel vestito / Mi piace il tuo vestito / Mi piace molto il tuo vestito',
      ],
      ['Grazie! Sei molto gentile.', welcome],
      ['Devo andare a lezione. Ciao!', bye],
    ],
    [
      ['Buonasera!', 'Buonasera! / Buona sera / Ciao / Salve'],
      ['Come stai oggi?', fineAndYou],
      [
        'Molto bene! La mia bestia ha vinto una battaglia.',
        'Sono felice per te. / Sono contento per te / Sono contenta per te / Mi fa piacere per te / Mi fa piacere',
      ],
      ['Che cosa ti piace fare nel tempo libero?', 'Mi piace / Mi piacciono', 'leggere e nuotare.'],
      [
        'A me piace giocare con la mia bestia.',
        'Come si chiama la tua bestia? / La tua bestia come si chiama / Qual è il nome della tua bestia',
      ],
      ['Si chiama Luna. E la tua?', 'La mia bestia si chiama / Si chiama / Il nome della mia bestia è', 'Max.'],
      ['Che bel nome! Facciamo una passeggiata?', 'Devo andare. / Me ne devo andare / Devo andarmene / Devo scappare'],
      ['Che peccato! A domani!', bye],
    ],
    [
      ['Ciao, eccoti di nuovo!', hello],
      ['Come stai?', "Così così, e tu? / Insomma, e tu / Non c'è male, e tu / Così così, e Lei"],
      ["Io sto bene. Ma che cosa c'è?", 'Mi sono perso. / Mi sono persa / Mi sono smarrito / Mi sono smarrita'],
      ['Posso aiutarti. Che cosa cerchi?', "Dov'è / Dove sono / Dove si trova / Dove sta", 'la biblioteca?'],
      ["Va' sempre dritto e poi gira a sinistra.", 'Grazie mille. / Molte grazie / Tante grazie / Mille grazie / Grazie'],
      ['Di niente! Buona fortuna!', bye],
    ],
  ],
  liam: [
    [
      ['Ciao!', 'Ciao, come stai? / Ciao, come va / Salve, come stai / Salve, come va / Salve, come sta'],
      ['Sto bene. E tu?', 'Bene, grazie. / Sto bene, grazie / Molto bene, grazie / Benissimo, grazie / Anche io sto bene'],
      ['Mi fa piacere.', 'Come ti chiami? / Qual è il tuo nome / Come si chiama'],
      ['Mi chiamo Liam. E tu, come ti chiami?', 'Mi chiamo / Il mio nome è / Sono', 'Anna.'],
      ['Piacere!', 'Piacere mio. / Anche per me / Piacere / Molto piacere / Il piacere è mio / Piacere di conoscerti'],
      ['Di dove sei?', 'Vengo / Sono', 'dalla Spagna.'],
      ['Un giorno vorrei andarci.', andYou],
      ['Io sono nato qui, in una casa piena di bestie.', 'Molto interessante. / Interessantissimo / Che interessante / Interessante'],
      ['Adesso hanno fame. Arrivederci!', bye],
    ],
    [
      [
        'Buon pomeriggio!',
        'Buon pomeriggio, come stai? / Buon pomeriggio, come va / Buon pomeriggio, come sta / Ciao, come stai / Ciao, come va / Buongiorno, come stai / Buongiorno, come va',
      ],
      ['Bene. E tu?', 'Molto bene, grazie. / Benissimo, grazie'],
      ['Ti piace Quillmere?', 'Sì, molto. / Sì, tanto / Sì, moltissimo / Sì, mi piace molto / Sì, mi piace tanto'],
      ['Quanti anni hai?', 'Ho', '20 anni.'],
      [
        'Sembri più giovane!',
        'Grazie, e tu quanti anni hai? / Grazie, e quanti anni hai / Grazie, quanti anni hai / Grazie, tu quanti anni hai / Grazie, e Lei quanti anni ha',
      ],
      ['È un segreto. Non lo dico a nessuno.', 'Capisco. / Ho capito / Lo capisco'],
      ["Sai dov'è la mia bestia?", 'Non lo so. / Non so'],
      ['Allora devo cercarla. Ciao!', 'Ciao! / Arrivederci / A presto / A dopo / Ci vediamo'],
    ],
    [
      ['Buonasera!', 'Buonasera! / Buona sera / Ciao / Salve'],
      [
        "Com'è andata la giornata?",
        'Tranquilla, e la tua? / Rilassante, e la tua / Rilassata, e la tua / Bene, e la tua / Tranquilla, e la Sua',
      ],
      ["È stata molto lunga. Vuoi un po' d'acqua?", 'Sì, grazie. / Sì, per favore / Sì, volentieri / Grazie, sì'],
      ['Sei in gran forma! Come fai?', 'Cammino molto. / Cammino tanto / Passeggio molto'],
      ['Fa molto bene alla salute.', andYou],
      ['Io mi alleno ogni mattina con la mia bestia.', 'Interessante. / Molto interessante / Che interessante / Interessantissimo'],
      ['Domani abbiamo una battaglia importante.', 'Buona fortuna! / In bocca al lupo / Buona battaglia'],
    ],
    [
      ['Ciao! Che bello vederti!', 'Ciao, amico! / Ciao, amico mio / Salve, amico'],
      ['Come stai?', fineAndYou],
      [
        'Non molto bene. Mi fa male il braccio.',
        "Che cosa è successo? / Cosa è successo / Che è successo / Cos'è successo / Che cosa ti è successo / Cosa ti è successo",
      ],
      ['Sono caduto da un drago.', 'Guarisci presto! / Buona guarigione / Rimettiti presto / Riprenditi presto / Guarisci in fretta'],
      ['Grazie. Sei molto gentile.', welcome],
    ],
  ],
}
