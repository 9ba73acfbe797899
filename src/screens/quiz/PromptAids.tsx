import { Label, look } from '../../kit'

const READING = '#2b6fc4'

type Props = {
  /** How the prompt is read. */
  reading?: string
  translated?: string
  isTextSmall?: boolean
  /** The translation makes way for the answer. */
  isAnswered: boolean
}

/** Under a sentence with a gap: how it is read, and what it means. */
export function PromptAids({ reading, translated, isTextSmall, isAnswered }: Props) {
  const size = isTextSmall ? 2.4 : 3.6
  return (
    <>
      {!!reading && (
        <Label verbatim size={size} color={READING} align="center" lines={1}>
          {reading}
        </Label>
      )}
      {!!translated && (
        <Label verbatim size={size} color={look.ink} align="center" lines={1} style={{ opacity: isAnswered ? 0 : 1 }}>
          {translated}
        </Label>
      )}
    </>
  )
}
