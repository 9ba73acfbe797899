import { useState } from 'react'
import { View } from 'react-native'
import { Button, Label, Sign, useLayout } from '../../kit'

export type SortOption = { id: number; name: string }
const numbered = (...names: string[]): SortOption[] => names.map((name, id) => ({ id, name }))
export const sortOptions = {
  beasts: numbered('LEVEL', 'RARITY', 'TYPE', 'RECENT', 'LOYALTY'),
  spirits: numbered('POWER', 'RARITY', 'TYPE', 'RECENT'),
}

type Props = {
  options: readonly SortOption[]
  /** The name of the option that the list begins with; otherwise the first. */
  first?: string
  onSort: (option: SortOption) => void
}

/** The order of the list. Opened, it shows the current one first. */
export function BeastSort({ options, first, onSort }: Props) {
  const { u } = useLayout()
  const [current, setCurrent] = useState(() => options.find(({ name }) => name === first) ?? options[0]!)
  const [isOpen, setOpen] = useState(false)
  const others = options.filter(option => option !== current)
  const choose = (option: SortOption) => {
    setCurrent(option)
    setOpen(false)
    onSort(option)
  }
  const size = { height: 8.4 * u, minHeight: 0, minWidth: 24 * u }
  return (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 1.2 * u }}>
      <Label size={3.4} weight={900}>
        {'SORT: '}
      </Label>
      <Button
        kind="pale"
        text={current.name}
        label={`Sort by ${current.name}`}
        icon={<Sign name={isOpen ? 'up' : 'down'} size={3} color="#2a1a3a" outline={false} />}
        onPress={() => setOpen(!isOpen)}
        style={size}
      />
      {isOpen &&
        others.map(option => <Button key={option.id} kind="deepBlue" text={option.name} onPress={() => choose(option)} style={size} />)}
    </View>
  )
}
