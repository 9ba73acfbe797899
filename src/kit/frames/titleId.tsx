import { createContext, type ReactNode, useContext, useEffect, useRef } from 'react'
import { View } from 'react-native'
import { leadTo } from '../../platform/focus'

/** Whatever has this id gives the window around it its name, for screen readers. */
export const TitleId = createContext<string | undefined>(undefined)

/** A text that is the name of its window, where no ribbon says it. */
export const Named = ({ children }: { children: ReactNode }) => <View id={useContext(TitleId)}>{children}</View>

/** For a text that takes the place of another one: keys and screen readers are led to it, as long as it is `wanted`. */
export function useLead(wanted = true) {
  const ref = useRef<View>(null)
  useEffect(() => {
    if (wanted) leadTo(ref.current)
  }, [wanted])
  return { ref, accessible: true, tabIndex: -1 } as const
}

/** A button that comes by itself and leads on, where nothing else has the focus. */
export function NextStep({ children }: { children: ReactNode }) {
  const ref = useRef<View>(null)
  useEffect(() => leadTo(ref.current), [])
  return <View ref={ref}>{children}</View>
}

/** Makes a view the title of its window, or of a screen: there whoever doesn't see it hears where they have come. */
export function useTitle() {
  const id = useContext(TitleId)
  return { ...useLead(id === undefined), id, role: 'heading' } as const
}
