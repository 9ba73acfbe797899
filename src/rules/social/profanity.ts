/**
 * Vulgar and insulting words, with the spellings that are meant to slip through. Each is looked for anywhere in a text, so a new one
 * must not stand inside ordinary names, also with a number behind them: "ass" would refuse Cassandra, "twats" Matt Watson, and "s3x"
 * Chris3x. Or it belongs to `loneWords`.
 */
export const badWords: readonly string[] = `
  fuck, fvck, fuuck, fukc, f*ck, fu*k, fuc*, f**k, f***, f#ck, f@ck, f!ck, f4ck, fu(k, f-u-c-k, f.u.c.k, phuck, phuq, fuking, fuker
  fukker, fukking, fukyou, fukoff, fcking, fckyou, fcker, fckoff, muthafuka, mothafuka, dumbfuk, fuk you, fuk off
  bullshit, horseshit, batshit, dogshit, apeshit, dipshit, holyshit, eatshit, shithead, shitface, shithole, shitty, shitbag, shitlord
  shit, sh1t, sh!t, sh*t, s*it, s**t, $hit, $h1t, $h!t, 5h1t, s.h.i.t, s-h-i-t, shiiit, shlt, s#it, sh|t
  bitch, b1tch, b!tch, b*tch, bi*ch, b**ch, bit*h, bitc*, biatch, biotch, beotch, bytch, bi7ch, 8itch, b|tch
  cunt, c*nt, cu*t, c**t, cvnt, cun7, c@nt, (unt
  asshole, assshole, assh0le, assh*le, a**hole, a*shole, as*hole, a$$, @sshole, 4sshole, a55hole, azzhole, asswipe, assmunch
  asslicker, assfuk, dumbass, jackass, jackazz, fatass, lickmyass, kissmyass, upyourass, arsehole, arseh0le, ars*hole, arsewipe
  arseface, dumbarse, ass hole, kiss my ass, up yours, fatarse, lardass
  dickhead, dickhed, dikhead, d1ck, d!ck, d*ck, di*k, d**k, d|ck, dickface, dickwad, dickweed, dickbag, dickhole, dickless, dicksuck
  dickcheese, dickfuk, suckdick, eatadick, dick head, big dick
  cocksuck, cocksuk, c0ck, c*ck, co*k, c**k, cockhead, cockface, cockmunch, cocksmoker, suckcock, cock sucker, suckmy
  pussy, pussies, pu$$y, pu55y, pu*sy, pus*y, p**sy, pu**y, pvssy
  penis, pen1s, pen!s, p3nis, p*nis, pe*is, schlong, scrotum, ballsack, nutsack, scr0tum
  vagina, vag1na, vag!na, v@gina, v4gina, vajayjay, vajay-jay, clitoris, cl1t, cl!t, cl*t, cameltoe, poontang, punani, coochie
  muffdiver
  whore, wh0re, wh*re, who*e, w*ore, whor3, wh0r3, hoebag, skank, sk4nk, sk@nk, slut, sl*t, sl4t, slvt, slu7, $lut, 5lut
  bastard, b@stard, b4stard, ba$tard, ba5tard, b*stard, bast*rd, basterd, bastrd
  nigger, nigga, n1gger, n1gga, n!gger, n!gga, n*gger, n*gga, ni**er, ni**a, nig*er, nigg3r, nigg4, nigg@, niggr, nigguh, nlgger
  nlgga, n|gger, niqqer, niqqa, niglet, nignog, nigaboo, jigaboo, jiggaboo, porchmonkey, junglebunny, spearchucker, pickaninny
  wetback, chinaman, chinks, ch1nk, chingchong, ching chong, gooks, zipperhead, raghead, towelhead, cameljockey, kyke
  whitetrash, white trash, whitepower, white power, kukluxklan, ku klux, hitler, h1tler, h!tler, nazis
  faggot, f@ggot, f4ggot, f*ggot, fagg0t, fag0t, faggit, faggat, fagget, faggy, fa**ot, fagtard, phaggot, gaywad, gaytard, lezbo
  tranny, tr4nny, shemale, poofter, pillowbiter, carpetmuncher, fudgepacker, battyboy, sodomy, lezzie, sodomite
  retard, r3tard, ret4rd, ret@rd, r*tard, retrd, libtard, spastic, spazz, imbecile, idiot, id1ot, !diot, idi0t, stupid, stup1d
  stoopid, st*pid, dimwit, nitwit, numbnuts, numbskull, douchebag, d0uche, dooshbag, scumbag, scumb4g, sleazebag, dirtbag, dullard
  halfwit, sleazeball
  butthead, buttface, butthole, butth0le, buttfuk, buttplug, buttmunch, buttsex, bumhole, bellend, knobhead, knobend, tosspot, tosser
  wanker, w4nker, w@nker, w*nker, wank3r, wankstain, plonker, tw4t, tw@t, tw*t, twatface, bollock, b0llock, bollox, buggeroff, sodoff
  sod off, pissoff, piss off, pissed, pissface, p1ss, p!ss, pi$$, p*ss, turdface, poophead, fartface, knobjockey
  titties, titty, t1tties, t1tty, t!tty, titjob, titwank, bigtits, mytits, t!ts, t*ts, boobs, b00bs, boobz, b*obs, nipple
  n1pple
  cumshot, cumdump, cumbucket, cumguzzler, cumstain, jizz, j1zz, j!zz, splooge, bukkake, ejaculat, masturbat, m@sturbat, m4sturbat
  jerkoff, jerk off, jackoff, handjob, h4ndjob, hand job, blowjob, bl0wjob, blowj0b, blow job, rimjob, deepthroat, gangbang, g4ngbang
  orgasm, org4sm, jizm, masterbat, jerkingoff
  dildo, dild0, d!ldo, porno, p0rn, p*rn, pornvid, pornstar, sexslave, s*x, anal sex, pedophil, paedophil, ped0phil
  rap1st, r4pist, bestiality, beastiality, zoophil, necrophil, cunnilingus, bdsm, upskirt, sendnudes, send nudes, hentai, lolicon
  fellatio, fisting, sexting
  goddam, g0ddam, gotohell, go to hell, killyourself, kill yourself, suckit, you suck, lmfao, killurself, hangyourself, yousuck
`
  .trim()
  .split(/,\s*|\n\s*/)

/** These count only as words of their own: they stand inside Dikshita, Slutsky, SkyKeeper and Nazish. */
const loneWords: readonly string[] = ['shit', 'slut', 'kyke', 'nazis']
/**
 * Anything but a plain letter may stand beside the word, so "shit7" is found while "harshit" is
 * not; `\b` would miss the first, since it counts digits as part of a word. The text must be in
 * lower case already, because a capital would pass for a gap. The words go into the pattern
 * unescaped, which works as long as they consist of letters. Without the `g` flag, `test` keeps no
 * position between calls.
 */
const loneWord = new RegExp(`(^|[^a-z])(${loneWords.join('|')})([^a-z]|$)`)

/** Ordinary names, or two meeting words, that hold another one all the same: Penistone, RabbitChaser, Josh1Tiger. */
const ordinaryNames = /scunthorpe|penistone|snigger|rabbitch|assassin|dildor|[a-wyz]sh1t(?=[a-z])/g

/**
 * Reads the text in two ways. `rest` is the lower-case text without the ordinary names, for words
 * that count anywhere; `parted` has its words separated at the capitals, for those that count only
 * alone. One hit in either is enough. Null, undefined and empty text contain nothing and give
 * false.
 */
export function containsProfanity(text: string | null | undefined): boolean {
  // Lower case has to come first, as neither `ordinaryNames` nor the list knows capitals.
  // "RabbitChaser" becomes "rabbitchaser" and then " aser", so the word across its middle is gone,
  // while anything else in the text is still searched. The blank keeps the letters on both sides
  // from joining into a new word. "Josh1Tiger" shrinks to "j iger", but "bullsh1t" stays whole
  // because no letter follows it.
  const rest = (text ?? '').toLowerCase().replace(ordinaryNames, ' ')
  // A name has no blanks: its capitals part the words.
  const parted = (text ?? '').replace(/([a-z])([A-Z])/g, '$1 $2').toLowerCase()
  // "YouSlut" is parted into "you slut" and refused, whereas "Slutsky" stays one word and passes.
  // The lone words must be skipped in the search of `rest`, or "EnglishItalian" would be refused
  // for the letters where its two words meet. `includes` compares literally, so the "*" in "f*ck"
  // is just a character and no wildcard, and an entry with a blank matches only with exactly that
  // blank, which is why "go to hell" and "gotohell" are both listed. Entries must be in lower case
  // to be found.
  return loneWord.test(parted) || badWords.some(word => !loneWords.includes(word) && rest.includes(word))
}
