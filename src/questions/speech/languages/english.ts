import type { Sounds } from '../sounds'

/** English spelling tells little of its sounds, so the words themselves are named. */
export const english: Sounds = {
  spellings: [[/y/g, 'i']],
  alike: `two to too/four for/eight ate/know no/knows nose/see sea/son sun/read red/write right/hear here/their there/wear where/won one/
    by buy bye/week weak/meat meet/flour flower/hour our/hole whole/new knew/weight wait/knight night/tale tail/pear pair/would wood/blew blue/
    peace piece/plain plane/male mail/deer dear/bee be/ant aunt/eye i/sew so/witch which/brake break/hare hair/sail sale/bare bear/rode road/
    some sum/through threw/your youre/sell cell/cent sent scent/steel steal/not knot/board bored/made maid/past passed/sees seas c`,
  contractions: [
    [/\bgonna\b/g, 'going to'],
    [/\bwanna\b/g, 'want to'],
    [/(?:(?:'ve| have) )?\bgotta\b/g, ' have to'],
    [/\bcan(?:no|')t\b/g, 'can not'],
    [/\bwon't\b/g, 'will not'],
    [/(?<=\b(?:do|does|did|is|are|was|were|have|has|had|would|could|should|must))n'?t\b/g, ' not'],
    [/'m\b/g, ' am'],
    [/'re\b/g, ' are'],
    [/'ve\b/g, ' have'],
    [/'ll\b/g, ' will'],
    [/'d\b/g, ' would'],
    [/'s\b|(?<=\b(?:it|he|she|that|what|where|who|how|name|there)) is\b/g, ' s'],
  ],
  articles: 'a an the',
  negations: 'not no never nobody nothing without',
  one: 'a an one',
  and: 'and',
}
