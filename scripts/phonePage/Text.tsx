import { useLayoutEffect, useRef } from 'react'
import { Text as BrowserText, type TextProps } from 'react-native'

/** The browser's text, which tells its lines as phones do: whenever they have become others. */
export default function Text({ onTextLayout, allowFontScaling: _, ...props }: TextProps) {
  const node = useRef<HTMLElement>(null)
  const tell = useRef(onTextLayout)
  tell.current = onTextLayout
  const isTold = Boolean(onTextLayout)
  useLayoutEffect(() => {
    const element = node.current
    if (!isTold || !element) return
    let last = ''
    const look = () => {
      const lines = element.clientWidth ? linesOf(element) : []
      const read = [getComputedStyle(element).fontSize, ...lines].join('\n')
      if (!lines.length || read === last) return
      last = read
      tell.current?.({ nativeEvent: { lines: lines.map(text => ({ text })) } } as never)
    }
    look()
    const size = new ResizeObserver(look)
    size.observe(element)
    const letters = new MutationObserver(look)
    letters.observe(element, { characterData: true, childList: true, subtree: true, attributeFilter: ['style'] })
    return () => {
      size.disconnect()
      letters.disconnect()
    }
  }, [isTold])
  return <BrowserText {...props} {...(isTold && ({ ref: node } as object))} />
}

/** Of a copy, since the text itself may be growing or turning. */
function linesOf(element: HTMLElement): string[] {
  const copy = element.cloneNode(true) as HTMLElement
  const { width, lineHeight } = getComputedStyle(element)
  Object.assign(copy.style, { position: 'fixed', left: '0', top: '0', width, maxWidth: 'none', visibility: 'hidden' })
  document.body.append(copy)
  const lines: string[] = []
  let last = Number.NEGATIVE_INFINITY
  const walker = document.createTreeWalker(copy, NodeFilter.SHOW_TEXT)
  const range = document.createRange()
  for (let node = walker.nextNode(); node; node = walker.nextNode()) {
    for (const [place, letter] of [...(node.textContent ?? '')].entries()) {
      range.setStart(node, Math.min(place, node.textContent!.length - 1))
      range.setEnd(node, Math.min(place + 1, node.textContent!.length))
      const { top, width } = range.getBoundingClientRect()
      const isNew = !lines.length || (width > 0 && top - last > Number.parseFloat(lineHeight) / 2)
      if (isNew) lines.push('')
      if (isNew) last = top
      lines[lines.length - 1] += letter
    }
  }
  copy.remove()
  return lines
}
