import { Button, useLayout } from '..'

/** What the end of a row opens. It stays inside the row's card. */
export function RowAction({ text, onPress }: { text: string; onPress: () => void }) {
  const { u } = useLayout()
  return <Button text={text} kind="pale" onPress={onPress} style={{ minHeight: 6.4 * u, alignSelf: 'stretch', marginLeft: 0.8 * u }} />
}
