import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { PictureName } from '../assets/pictures'
import { Button, type ButtonKind, Label, look, Panel, useLayout } from '../kit'
import { loc } from '../rules/loc'

type Props = {
  title: string
  children: ReactNode
  /** Without it there is no button. */
  pressHandler?: () => void
  buttonText?: string
  buttonKind?: ButtonKind
  /** A picture in place of the drawn button. */
  buttonSource?: PictureName
  language?: string
}

/** The frame of the first steps: a title, a white page and a button that leads on. */
export function OnboardingLayout({ title, children, pressHandler, buttonText, buttonKind = 'green', buttonSource, language }: Props) {
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  const gap = responsiveWidth(1.5)
  return (
    <View
      style={[styles.screen, { paddingHorizontal: gap, paddingTop: 1.6 * u, paddingBottom: pressHandler ? 1.6 * u : gap, gap: 1.6 * u }]}
    >
      <Label size="result" outline align="center" lines={1}>
        {title}
      </Label>
      <Panel kind="paper" style={styles.page}>
        {children}
      </Panel>
      {pressHandler && (
        <Button
          kind={buttonKind}
          source={buttonSource}
          size="big"
          text={buttonText ?? loc('Continue', language)}
          onPress={pressHandler}
          style={{ alignSelf: 'center', width: responsiveWidth(30), height: Math.min(responsiveHeight(14), 16 * u) }}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'rgb(43, 89, 186)' },
  page: { flex: 1, backgroundColor: look.paper },
})
