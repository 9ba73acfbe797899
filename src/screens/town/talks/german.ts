/*
 * Supplies the German conversations for Lyss and Liam as a constant record. Each speaker has a
 * list of talks, and a talk runs through its rows from greeting to last words, with a spoken line
 * first in the row and the fitting answers second. Some answers are shared strings defined before
 * the record; the rest are written in place where the context calls for special wording. The
 * import is for the type alone and is gone at run time, and index.ts passes the record on under
 * the name German.
 */
import type { Talks } from './talkRecords'

/**
 * Answers Lyss's opening lines in her first and fourth talks, which name no time of day. Morning
 * and evening greetings such as "Guten Morgen" and "Guten Abend" are written in their own rows
 * instead, so they aren't offered where they wouldn't fit.
 */
const hello = 'Hallo! / Hi / Guten Tag / Servus / Moin'
/**
 * Written with double quotes because of the apostrophe in the last variant. Liam's second talk
 * keeps a separate, shorter list led by "Tschüss!", so a farewell added here doesn't reach that
 * row.
 */
const bye = "Auf Wiedersehen! / Tschüss / Bis bald / Bis dann / Bis später / Bis morgen / Ciao / Tschau / Mach's gut"
/**
 * The returned question uses "dir" and "Ihnen", the dative, because it echoes "Wie geht es dir?".
 * Commas belong to the variants themselves; only the spaced slash parts one from the next, so
 * "Gut, und dir" is a single answer.
 */
const fineAndYou =
  "Gut, und dir? / Gut, und Ihnen / Gut, und wie geht es dir / Gut, und wie geht's dir / Gut, und selbst / Super, und dir / Prima, und dir / Toll, und dir / Bestens, und dir"
/**
 * Takes the nominative "du" and "Sie", unlike the answers above, because it follows statements
 * such as "Das ist sehr gesund." rather than "Wie geht es dir?". The two constants therefore can't
 * be merged or built from one another. Liam's next line then tells something about himself.
 */
const andYou = 'Und du? / Und Sie'
/**
 * Stands after "Danke! Du bist sehr nett." in Lyss's second talk, and after nearly the same words
 * at the very end of Liam's fourth, where no further line follows.
 */
const welcome = 'Gern geschehen. / Gerne / Sehr gern / Bitte / Kein Problem / Keine Ursache / Nichts zu danken'

/**
 * A row with three strings splits the answer: "Ich bin" and "20 Jahre alt." together read "Ich bin
 * 20 Jahre alt.". The second string isn't always a sentence opening, though. In the row on free
 * time it includes the bare word "gern", which in German stands later in the sentence, as in "Ich
 * lese gern". Reordering rows breaks replies: Lyss's "Ich bin sechzehn Jahre alt" makes sense only
 * after the question about her age.
 */
export const german: Talks = {
  lyss: [
    [
      ['Hallo! Ich bin Lyss.', hello],
      ['Wie geht es dir?', fineAndYou],
      ['Sehr gut, danke!', 'Woher kommst du? / Wo kommst du her / Woher bist du / Woher kommen Sie'],
      ['Ich komme aus Quillmere. Und du?', 'Ich komme aus / Ich bin aus', 'Spanien.'],
      ['Was für ein schönes Land!', 'Wie alt bist du? / Wie alt sind Sie'],
      ['Ich bin sechzehn Jahre alt. Und wie alt bist du?', 'Ich bin', '20 Jahre alt.'],
      ['Ich muss jetzt nach Hause. Bis später!', bye],
    ],
    [
      ['Guten Morgen!', 'Guten Morgen! / Morgen / Hallo'],
      ['Was machst du heute?', 'Nichts, und du? / Nichts, und Sie / Nicht viel, und du'],
      ['Oh, ich habe sehr viel zu tun.', 'Was machst du? / Was tust du / Was machen Sie'],
      ['Ich lerne die Namen aller Bestien.', 'Ich auch.'],
      [
        'Schau, mein Kleid ist neu!',
        'Dein Kleid ist sehr schön. / Dein Kleid ist sehr hübsch / Dein Kleid ist schön / Dein Kleid ist hübsch / Was für ein schönes Kleid / Dein Kleid gefällt mir / Ich mag dein Kleid',
      ],
      ['Danke! Du bist sehr nett.', welcome],
      ['Ich muss zum Unterricht. Tschüss!', bye],
    ],
    [
      ['Guten Abend!', 'Guten Abend! / Hallo / Schönen Abend'],
      ['Wie geht es dir heute?', fineAndYou],
      [
        'Sehr gut! Meine Bestie hat einen Kampf gewonnen.',
        'Ich freue mich für dich. / Ich freue mich / Das freut mich / Freut mich / Glückwunsch',
      ],
      [
        'Was machst du gern in deiner Freizeit?',
        'Ich mag / gern / Mir gefällt / Mir gefallen / Am liebsten / Ich liebe',
        'Lesen und Schwimmen.',
      ],
      ['Ich spiele gern mit meiner Bestie.', 'Wie heißt deine Bestie? / Wie ist der Name deiner Bestie / Was ist der Name deiner Bestie'],
      ['Sie heißt Luna. Und deine?', 'Meine Bestie heißt / Sie heißt / Er heißt / Der Name meiner Bestie ist', 'Max.'],
      [
        'Was für ein schöner Name! Gehen wir spazieren?',
        'Ich muss gehen. / Ich muss jetzt gehen / Ich muss leider gehen / Ich muss los / Ich muss leider los / Ich muss weg / Ich muss nach Hause',
      ],
      ['Wie schade! Bis morgen!', bye],
    ],
    [
      ['Hallo, da bist du ja wieder!', hello],
      ['Wie geht es dir?', 'So lala, und dir? / Es geht, und dir / Geht so, und dir / Nicht so gut, und dir / So lala, und Ihnen'],
      ['Mir geht es gut. Aber was ist los?', 'Ich habe mich verlaufen. / Ich habe mich verirrt / Ich bin verloren'],
      ['Ich kann dir helfen. Was suchst du?', 'Wo ist / Wo sind / Wo finde ich / Wo liegt / Ich suche', 'die Bibliothek?'],
      ['Geh geradeaus und dann nach links.', 'Vielen Dank. / Danke / Herzlichen Dank / Tausend Dank'],
      ['Keine Ursache! Viel Glück!', bye],
    ],
  ],
  liam: [
    [
      [
        'Hallo!',
        "Hallo, wie geht es dir? / Hi, wie geht es dir / Hallo, wie geht's / Hi, wie geht's / Guten Tag, wie geht es dir / Hallo, wie geht es Ihnen / Guten Tag, wie geht es Ihnen",
      ],
      ['Mir geht es gut. Und dir?', 'Gut, danke. / Danke, gut'],
      ['Das freut mich.', 'Wie heißt du? / Wie ist dein Name / Was ist dein Name / Wie heißen Sie'],
      ['Ich heiße Liam. Und wie heißt du?', 'Ich heiße / Mein Name ist / Ich bin', 'Anna.'],
      ['Freut mich!', 'Freut mich auch. / Mich auch / Freut mich / Sehr erfreut / Ebenfalls / Ebenso / Gleichfalls'],
      ['Woher kommst du?', 'Ich komme aus / Ich bin aus', 'Spanien.'],
      ['Da möchte ich eines Tages hin.', andYou],
      ['Ich bin hier geboren, in einem Haus voller Bestien.', 'Sehr interessant. / Interessant / Wie spannend / Sehr spannend'],
      ['Sie haben jetzt Hunger. Auf Wiedersehen!', bye],
    ],
    [
      [
        'Guten Tag!',
        "Guten Tag, wie geht es dir? / Guten Tag, wie geht's / Guten Tag, wie geht es Ihnen / Hallo, wie geht es dir / Hallo, wie geht's",
      ],
      ['Gut. Und dir?', 'Sehr gut, danke. / Danke, sehr gut'],
      ['Gefällt dir Quillmere?', 'Ja, sehr. / Ja, es gefällt mir / Ja, sehr gut / Sehr sogar'],
      ['Wie alt bist du?', 'Ich bin', '20 Jahre alt.'],
      [
        'Du siehst jünger aus!',
        'Danke, und wie alt bist du? / Danke, wie alt bist du / Danke, und du, wie alt bist du / Danke, und wie alt sind Sie',
      ],
      ['Das ist ein Geheimnis. Ich sage es niemandem.', 'Ich verstehe. / Verstehe / Verstanden'],
      [
        'Weißt du, wo meine Bestie ist?',
        'Ich weiß es nicht. / Ich weiß nicht / Weiß ich nicht / Das weiß ich nicht / Keine Ahnung / Nein, leider nicht',
      ],
      ['Dann muss ich sie suchen. Tschüss!', 'Tschüss! / Auf Wiedersehen / Bis bald / Bis dann / Bis später / Ciao'],
    ],
    [
      ['Guten Abend!', 'Guten Abend! / Hallo / Schönen Abend'],
      [
        'Wie war dein Tag?',
        'Entspannt, und deiner? / Entspannt, und dein Tag / Ruhig, und deiner / Ruhig, und dein Tag / Entspannt, und Ihrer / Gut, und deiner / Schön, und deiner',
      ],
      ['Sehr lang. Möchtest du etwas Wasser?', 'Ja, bitte. / Ja, gern / Ja, danke / Danke, ja / Gern'],
      [
        'Du siehst fit aus! Wie machst du das?',
        'Ich gehe viel zu Fuß. / Ich gehe oft zu Fuß / Ich gehe oft spazieren / Ich gehe viel spazieren / Ich laufe viel / Ich gehe viel / Ich wandere viel / Ich spaziere viel',
      ],
      ['Das ist sehr gesund.', andYou],
      ['Ich trainiere jeden Morgen mit meiner Bestie.', 'Interessant. / Spannend'],
      ['Morgen haben wir einen wichtigen Kampf.', 'Viel Glück! / Viel Erfolg'],
    ],
    [
      ['Hallo! Schön, dich zu sehen!', 'Hallo, mein Freund! / Hallo / Hi / Guten Tag'],
      ['Wie geht es dir?', fineAndYou],
      [
        'Nicht sehr gut. Mein Arm tut weh.',
        'Was ist passiert? / Was ist geschehen / Was ist dir passiert / Was ist denn passiert / Was ist los',
      ],
      ['Ich bin von einem Drachen gefallen.', 'Gute Besserung! / Werd schnell gesund / Werde schnell gesund / Werd bald gesund'],
      ['Danke. Du bist sehr nett.', welcome],
    ],
  ],
}
