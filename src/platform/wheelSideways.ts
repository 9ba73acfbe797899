const canScroll = (element: Element, axis: 'X' | 'Y'): boolean => {
  const [size, room] = axis === 'X' ? [element.scrollWidth, element.clientWidth] : [element.scrollHeight, element.clientHeight]
  return size > room && /auto|scroll/.test(getComputedStyle(element)[`overflow${axis}`])
}

/** The wheel of a plain mouse turns up and down only: where nothing can be moved that way, it moves what lies on its side. */
export function wheelSideways({ target, deltaX, deltaY }: WheelEvent): void {
  if (Math.abs(deltaX) >= Math.abs(deltaY)) return
  const around: Element[] = []
  for (let element = target as Element | null; element; element = element.parentElement) around.push(element)
  const list = around.find(element => canScroll(element, 'X'))
  if (list && !around.some(element => canScroll(element, 'Y'))) list.scrollLeft += deltaY
}
