import { type ComponentType, createContext, type ReactNode, useContext, useLayoutEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { renewPage } from '../platform/page'
import { Button, Label, look } from '.'

/** The way to the file of a component. */
export type LoadWith<Given> = () => Promise<{ default: ComponentType<Given> }>

type File<Given> = { load: LoadWith<Given>; Component?: ComponentType<Given>; Content?: ComponentType<Given> }

const files = new Map<unknown, unknown>()
function fileOf<Given extends object>(load: LoadWith<Given>): File<Given> {
  if (!files.has(load)) files.set(load, { load })
  return files.get(load) as File<Given>
}

/**
 * The component that a line of a table loads when it is first shown. One for each line: keys that share a line share
 * the screen. `waiting` is seen meanwhile; what is shown without it can also be missing.
 */
export function componentOf<Given extends object>(load: LoadWith<Given>, waiting?: ReactNode): ComponentType<Given> {
  const file = fileOf(load)
  file.Component ??= (given: Given) => <FromFile file={file} given={given} waiting={waiting} />
  return file.Component
}

/** Loads a component before it is shown, which then takes no waiting. */
export async function loadAhead<Given extends object>(load: LoadWith<Given>): Promise<void> {
  const module = await load()
  fileOf(load).Content = module.default
}

// Not React's `lazy`: that shows what waits for at least 300 ms, and takes the whole game down when a file can't be fetched.
function FromFile<Given extends object>({ file, given, waiting }: { file: File<Given>; given: Given; waiting: ReactNode }) {
  const { load, Content } = file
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
