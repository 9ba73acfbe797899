import { type ComponentType, createContext, type ReactNode, useContext, useLayoutEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { renewPage } from '../platform/page'
import { Button, Label, look } from '.'

/** The way to the file of a component. */
export type LoadWith<Given> = () => Promise<{ default: ComponentType<Given> }>

const components = new Map<unknown, unknown>()

/**
 * The component that a line of a table loads when it is first shown. One for each line: keys that share a line share
 * the screen. `waiting` is seen meanwhile; what is shown without it can also be missing.
 */
export function componentOf<Given extends object>(load: LoadWith<Given>, waiting?: ReactNode): ComponentType<Given> {
  const file: File<Given> = { load, waiting }
  if (!components.has(load)) components.set(load, (given: Given) => <FromFile file={file} given={given} />)
  return components.get(load) as ComponentType<Given>
}

type File<Given> = { load: LoadWith<Given>; waiting: ReactNode; Content?: ComponentType<Given> }

// Not React's `lazy`: that shows what waits for at least 300 ms, and takes the whole game down when a file can't be fetched.
function FromFile<Given extends object>({ file, given }: { file: File<Given>; given: Given }) {
  const { load, waiting, Content } = file
  const [, redraw] = useState(0)
  const [failed, setFailed] = useState(false)
  const retried = useRef(false)
  useLayoutEffect(() => {
    if (file.Content || failed) return
    let left = false
    load().then(
      module => {
        file.Content = module.default
        if (!left) redraw(count => count + 1)
      },
      () => {
        if (left) return
        setFailed(true)
        if (retried.current) renewPage()
      },
    )
    return () => {
      left = true
    }
  }, [file, load, failed])
  if (Content) return <Content {...given} />
  const retry = () => {
    retried.current = true
    setFailed(false)
  }
  return failed && waiting ? <Offline onRetry={retry} /> : waiting
}

/** Closes a window that has no cross but what its content draws. */
export const WayOut = createContext<(() => void) | undefined>(undefined)

function Offline({ onRetry }: { onRetry: () => void }) {
  const leave = useContext(WayOut)
  return (
    <View style={styles.offline}>
      <Label size="word" align="center">
        {'Please check your internet connection and try again.'}
      </Label>
      <Button kind="green" text="Try again" onPress={onRetry} style={styles.button} />
      {leave && <Button kind="blue" text="Close" onPress={leave} style={styles.button} />}
    </View>
  )
}

const styles = StyleSheet.create({
  offline: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24, backgroundColor: look.frame },
  button: { width: 160 },
})
