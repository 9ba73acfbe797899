import { Suspense } from 'react'
import { Frame, MyModal, Spinner, useLayout } from '../kit'
import { componentOf } from './componentOf'
import { modals } from './modals'
import { type Props, props, withGame } from './withGame'

const fromGame = props('whichModal', 'modalProps', 'isModalVisible', 'language', 'accountCreated', 'weeklyEvent', '_hideModal')

/** The one modal of the moment, in the frame that all modals share. */
export function ModalViews(view: Props<typeof fromGame>) {
  const { whichModal, modalProps, isModalVisible, _hideModal } = view
  const { responsiveWidth, responsiveHeight } = useLayout()
  const row = whichModal && modals[whichModal]
  const Content = row && componentOf(row.load)
  const title = row ? (typeof row.title === 'function' ? row.title(view) : row.title) : ''
  const content = <Suspense fallback={<Spinner />}>{Content && <Content />}</Suspense>
  return (
    <MyModal isVisible={isModalVisible} onBackdropPress={_hideModal}>
      {modalProps && modalProps.small ? (
        content
      ) : (
        <Frame title={title} onClose={_hideModal} style={{ width: responsiveWidth(92), height: responsiveHeight(86) }}>
          {content}
        </Frame>
      )}
    </MyModal>
  )
}

export default withGame(fromGame, ModalViews)
