import { createContext, type ReactNode, useContext, useEffect, useRef } from 'react'
import { View } from 'react-native'
import { leadTo } from '../../platform/focus'

/** Whatever has this id gives the window around it its name, for screen readers. */
export const TitleId = createContext<string | undefined>(undefined)

/** A text that is the name of its window, where no ribbon says it. */
export const Named = ({ children }: { children: ReactNode }) => <View id={useContext(TitleId)}>{children}</View>

/** Makes a view the title of its window, or of a screen: there whoever doesn't see it hears where they have come. */
export function useTitle() {
  const id = useContext(TitleId)
  const ref = useRef<View>(null)
  useEffect(() => {
    if (id === undefined) leadTo(ref.current)
  }, [id])
  return { ref, id, accessible: true, role: 'heading', tabIndex: -1 } as const
}
