import { alert } from '../../kit'
import { captureView } from '../../platform/shareImage'

/** Takes the picture that is to be shared. If the device can't, the player hears of it, and there is none. */
export const takePicture = (view: Parameters<typeof captureView>[0]): Promise<string | undefined> =>
  captureView(view).catch(error => {
    console.log(error)
    alert('Unable to share.')
    return undefined
  })
