import { readLines, splitPair } from './textFiles'

const irregular = new Map(
  `ate eat/bought buy/came come/did do/drank drink/fell fall/felt feel/forgot forget/found find/gave give/got get/had have/heard hear/knew know/
  left leave/lost lose/made make/met meet/paid pay/said say/sang sing/saw see/slept sleep/sold sell/spoke speak/thought think/took take/
  understood understand/was be/went go/were be/woke wake/won win/wrote write`
    .split('/')
    .map(pair => pair.trim().split(' ') as [string, string]),
)

/** Their pronoun changes with the person: "me voy a lavar". */
const reflexive = /se$|^s(?:e |')/

/** "worked" and "saw" belong to "work" and "see". */
function verbsOf(past: string): string[] {
  const verb = irregular.get(past)
  if (verb) return [verb]
  if (!past.endsWith('ed')) return []
  const stem = past.slice(0, -2)
  return [...new Set([stem, `${stem}e`, stem.replace(/(.)\1$/, '$1'), stem.replace(/i$/, 'y')])]
}

/**
 * What a language says for all verbs of a kind, after `verbForms.txt`: "diré" may be "voy a decir", which no row needs to tell. `infinitivesOf`
 * gives the words that the list has for "to say".
 */
export function ruledForms(folder: string, infinitivesOf: (english: string) => readonly string[]): (key: string) => string[] {
  const lines = readLines(`${folder}/verbForms.txt`).filter(({ text }) => text)
  const rules = lines.filter(({ text }) => text.includes(' = ')).map(({ text }) => splitPair(text))
  const endings = lines.flatMap(({ text }) => (text.includes(': ') ? [text.split(': ') as [string, string]] : []))
  endings.sort(([one], [other]) => other.length - one.length)
  const participle = (infinitive: string) => {
    const ending = endings.find(([end]) => infinitive.endsWith(end))
    return ending && infinitive.slice(0, -ending[0].length) + ending[1]
  }
  return key => {
    const english = key.replace(/\s*\([^)]*\)/g, '')
    return rules.flatMap(([pattern, forms = '']) => {
      const [start = '', end = ''] = pattern.split('*')
      const isPast = end.startsWith('ed')
      if (!english.startsWith(start) || !key.endsWith(end.replace(/^ed/, ''))) return []
      const [word = '', ...rest] = english.slice(start.length).split(' ')
      const verbs = isPast ? verbsOf(word) : [word]
      const infinitives = verbs.flatMap(verb => infinitivesOf(['to', verb, ...rest].join(' '))).filter(verb => !reflexive.test(verb))
      return infinitives.flatMap(infinitive => {
        const said = isPast ? participle(infinitive) : infinitive
        return said ? forms.split(' / ').map(form => form.replace(isPast ? '*ed' : '*', said)) : []
      })
    })
  }
}
