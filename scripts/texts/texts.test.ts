/*
 * Runs a small component through readTexts and compares the result with a list of keys in both
 * directions. The keys fit the component exactly, so each test can take one away or add stale
 * ones.
 */
import { findEnglish, findUnasked } from './compareTexts'
import { readTexts } from './readTexts'

const screen = `
  import { Label } from '../../kit'
  const modes = { fast: { name: 'Fast', picture: 'icons/fast' } }
  export function Race({ place, won, mode }: Props) {
    if (mode === 'Hidden') console.error('Nobody races.')
    const tell = () => alert(won ? 'You won!' : \`You finished \${place}!\`)
    return (
      <View style={{ boxShadow: 'Red' }}>
        <Label>{'go'}</Label>
        <Button text="Race again" picture="icons/flag" onPress={tell} />
        <Button label={\`Place: \${place}\`} />
      </View>
    )
  }
`
const texts = readTexts('src/Race.tsx', screen)
/**
 * 'Place' is enough for the label "Place: {string}": a name is split at ": ", and the rest has no
 * letters. 'Hidden', 'Red' and the logged error are inner, so they need no key.
 */
const keys = ['Fast', 'You won!', 'You finished {string}!', 'go', 'Race again', 'Place']

it('accepts a file whose texts all have their Spanish, and the Spanish that they ask for', () => {
  expect([findEnglish(texts, keys), findUnasked(texts, keys)]).toEqual([[], []])
})

it.each(keys)('misses the Spanish of "%s"', forgotten => {
  const found = findEnglish(
    texts,
    keys.filter(key => key !== forgotten),
  )
  expect(found).toHaveLength(1)
})

it('tells of Spanish whose text has changed', () => {
  const old = ['Race once more', 'You came in {string}!']
  expect(findUnasked(texts, [...keys, ...old])).toEqual(old)
})
