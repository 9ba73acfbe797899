import type { FlatList } from 'react-native'

/** For the view around a list that lies on its side: the wheel of a plain mouse turns up and down only. */
export const wheelSideways = (list: () => FlatList | null): object => ({
  onWheel: ({ deltaX, deltaY }: WheelEvent) => {
    const scroller: HTMLElement | undefined = list()?.getScrollableNode()
    if (scroller && Math.abs(deltaY) > Math.abs(deltaX)) scroller.scrollLeft += deltaY
  },
})
