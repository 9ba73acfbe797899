import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { loc } from '../../rules/texts/loc'
import { Button, type ButtonKind, Label, look, Panel, useLayout } from '..'
import { StandingBeast } from '../beasts/StandingBeast'
import { DrawnPlace, NearClouds } from '../pictures/DrawnPlace'
import { useTitle } from './titleId'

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
  /** The step brings a page of its own in place of the white one. */
  ownPanel?: boolean
  /** Nobody stands beside the button: the page has beasts enough. */
  isAlone?: boolean
}

/** The frame of the first steps, above the clouds: a title, a white page and a button that leads on. */
export function OnboardingLayout(props: Props) {
  const { title, children, pressHandler, buttonText, buttonKind = 'green', buttonSource, language, ownPanel, isAlone } = props
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  const heading = useTitle()
  const gap = responsiveWidth(1.5)
  const buttonHeight = Math.min(responsiveHeight(14), 16 * u)
  return (
    <View
      style={[styles.screen, { paddingHorizontal: gap, paddingTop: 1.6 * u, paddingBottom: pressHandler ? 1.6 * u : gap, gap: 1.6 * u }]}
    >
      <DrawnPlace name="story/sky" />
      <NearClouds />
      <View {...heading}>
        <Label size="result" outline align="center" lines={1}>
          {title}
        </Label>
      </View>
      {ownPanel ? (
        <View style={styles.page}>{children}</View>
      ) : (
        <Panel kind="paper" style={[styles.page, styles.paper]}>
          {children}
        </Panel>
      )}
      {pressHandler && (
        <View style={[styles.foot, { height: buttonHeight }]}>
          {!isAlone && <StandingBeast beast="wolf" size={23 * u} reverse />}
          <Button
            kind={buttonKind}
            source={buttonSource}
            size="big"
            text={buttonText ?? loc('Continue', language)}
            onPress={pressHandler}
            style={{ width: responsiveWidth(30), height: buttonHeight }}
          />
          {!isAlone && <StandingBeast beast="grizzlybear" size={23 * u} />}
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'rgb(43, 89, 186)' },
  page: { flex: 1 },
  paper: { backgroundColor: look.paper },
  foot: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-around' },
})
