import { View, type ViewStyle } from 'react-native'
import { useSpeakers } from '../../game/speakers'
import { Label, look, RoundButton, SpringWrapper, useLayout } from '../../kit'

type Props = {
  translation: string
  close: () => void
  linkHandler: () => void
  fixHandler: () => void
  soundHandler: () => void
}

/** So many letters fit on one line. */
const ONE_LINE = 38

/** Of a quotation that goes on beside the touched words, one mark alone would stand here. */
const withoutLoneMark = (text: string) => (text.match(/["“”„«»]/g)?.length === 1 ? text.replace(/["“”„«»]/, '') : text)

/** What the touched word means, above the page. A press beside its tools puts it away. */
export function TranslationBox({ translation, close, linkHandler, fixHandler, soundHandler }: Props) {
  const { u, responsiveWidth } = useLayout()
  const speakers = useSpeakers()
  const isLong = translation.length > ONE_LINE
  const box: ViewStyle = {
    position: 'absolute',
    left: responsiveWidth(14),
    right: responsiveWidth(14),
    top: 0.8 * u,
    height: 14.2 * u,
    borderRadius: 7.1 * u,
    borderWidth: 0.55 * u,
    borderColor: look.ink,
    backgroundColor: '#2c58b9',
    boxShadow: `inset 0 ${0.5 * u}px 0 #7ba0ee, inset 0 ${-0.9 * u}px 0 ${look.sunk}, 0 ${0.7 * u}px 0 rgba(30,16,48,.35)`,
  }
  const row: ViewStyle = { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 1.2 * u, paddingHorizontal: 1.8 * u }
  const paper: ViewStyle = {
    flex: 1,
    height: 9.6 * u,
    borderRadius: 4.8 * u,
    backgroundColor: look.white,
    boxShadow: `inset 0 ${0.6 * u}px 0 #ccd8f2`,
    paddingHorizontal: 2 * u,
    justifyContent: 'center',
  }
  return (
    <SpringWrapper role="group" label="Close" onPress={close} toValue={0.98} sound="none" myStyle={box}>
      <View style={row}>
        <RoundButton picture="icons/globe" label="Web translator" onPress={linkHandler} />
        <RoundButton picture="icons/wrench" label="Fix the translation" kind="orange" onPress={fixHandler} />
        <View style={paper}>
          <Label size={isLong ? 3.6 : 5} weight={800} color="#2c58b9" lines={isLong ? 2 : 1} align="center">
            {withoutLoneMark(translation)}
          </Label>
        </View>
        {speakers && <RoundButton picture="icons/speaker" label="Listen" kind="green" size={10.4} onPress={soundHandler} />}
      </View>
    </SpringWrapper>
  )
}
