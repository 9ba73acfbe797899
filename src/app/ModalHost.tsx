import type { ReactNode } from 'react'
import { Platform, StyleSheet, View, type ViewStyle } from 'react-native'
import type { PictureName } from '../assets/pictures'
import { type Props, props, withGame } from '../game/withGame'
import { Beast, CloseButton, Frame, look, Picture, PopUp, Spinner, SpringWrapper, useLayout } from '../kit'
import { componentOf, WayOut } from '../kit/componentOf'
import { useKeyboard } from '../platform/keyboard'
import { type AskedOfFrame, openerOf } from '../rules/modalProps'
import { titleOf } from './modalRow'
import { findModal } from './modals'
import { Safely } from './Safely'

const onItsWay = (
  <View style={{ flexGrow: 1, alignItems: 'center', justifyContent: 'center' }}>
    <Spinner size={14} />
  </View>
)

const fromGame = props(
  'whichModal',
  'modalProps',
  'modalCount',
  'isModalVisible',
  'language',
  'accountCreated',
  'weeklyEvent',
  '_hideModal',
)

/** Draws the one modal of the moment in the frame that all modals share. */
function ModalHost(game: Props<typeof fromGame>) {
  const { whichModal, modalProps, modalCount, isModalVisible, _hideModal } = game
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  const typing = useKeyboard(true)
  const row = findModal(whichModal, modalProps)
  const own = row?.frame === 'card' || row?.frame === 'window'
  const asked: AskedOfFrame = own ? {} : openerOf(modalProps)

  const Content = row && componentOf(row.load, onItsWay)
  const content = Content && (
    <Safely key={modalCount} place={whichModal} leave={_hideModal} isOverlay>
      <Content />
    </Safely>
  )
  const close = asked.disableClosing ? undefined : _hideModal
  // On iOS a tap beside the modal only puts the keyboard away.
  const stays = Platform.OS === 'ios' && typing && !asked.small && row?.frame !== 'card'

  return (
    <PopUp
      isVisible={isModalVisible}
      label={titleOf(row, game)}
      onBackdropPress={stays ? undefined : close}
      animationOut={asked.noAnimation ? 'fadeOut' : 'slideOutUp'}
    >
      {own ? (
        <>
          <WayOut value={_hideModal}>{content}</WayOut>
          {whichModal === 'chat' && <FullScreenPicture />}
        </>
      ) : asked.small ? (
        <Small screen={row?.frame === 'screen'} onClose={row?.cross ? close : undefined}>
          {content}
        </Small>
      ) : (
        <Frame
          title={titleOf(row, game)}
          subtitle={row?.subtitle}
          icon={<TitleIcon icon={row?.icon} face={whichModal === 'userProfile' && openerOf<'userProfile'>(modalProps).img} />}
          onClose={close}
          ground={row?.ground}
          style={[
            {
              width: Math.min(responsiveWidth(93), (row?.wide ?? Infinity) * u),
              [row?.fits ? 'maxHeight' : 'height']: Math.min(responsiveHeight(87), (row?.tall ?? Infinity) * u),
              marginTop: responsiveHeight(4),
            },
            asked.width,
          ]}
          contentStyle={{ paddingTop: (row?.subtitle ? 14 : 12) * u, paddingBottom: (row?.fits ? 8 : 6) * u }}
        >
          {content}
        </Frame>
      )}
    </PopUp>
  )
}

export default withGame(fromGame, ModalHost)

const toPicture = props('showFullScreenImage', 'setShowFullScreenImage')

/** A picture from the chat, over the whole window until it is tapped. */
const FullScreenPicture = withGame(toPicture, ({ showFullScreenImage, setShowFullScreenImage }: Props<typeof toPicture>) => {
  const close = () => setShowFullScreenImage(false)
  return (
    <PopUp isVisible={!!showFullScreenImage} onBackdropPress={close} animationIn="fadeIn" animationOut="fadeOut" backdropOpacity={0.9}>
      <SpringWrapper onPress={close} label="Close">
        {showFullScreenImage}
      </SpringWrapper>
    </PopUp>
  )
})

function TitleIcon({ icon, face }: { icon?: PictureName; face?: string | false | null }) {
  const { u } = useLayout()
  if (face) return <Beast beast={face} type="faceProfile" size={8 * u} />
  return icon && <Picture name={icon} size={7 * u} />
}

/** Without the gold frame. A whole screen is drawn at its own size and then made smaller. */
function Small({ screen, onClose, children }: { screen: boolean; onClose?: () => void; children: ReactNode }) {
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  if (!screen) return children
  const box: ViewStyle = {
    width: responsiveWidth(105),
    height: responsiveHeight(100),
    transform: [{ scale: 0.9 }],
    borderWidth: 0.9 * u,
    borderColor: look.ink,
    borderRadius: 2.6 * u,
    backgroundColor: look.frame,
  }
  return (
    <View style={box}>
      <View style={[styles.screen, { borderRadius: 2 * u }]}>{children}</View>
      {onClose && <CloseButton onPress={onClose} style={{ position: 'absolute', right: -1.5 * u, top: -1.5 * u, zIndex: 1001 }} />}
    </View>
  )
}

const styles = StyleSheet.create({ screen: { flex: 1, overflow: 'hidden' } })
