import { Activity } from 'react'
import { createPortal } from 'react-dom'
import type { Unseen as PhoneUnseen } from './unseen'

/** Not even the page knows of it: whoever searches the page finds only what can be seen. */
const nowhere = document.createElement('div')

export const Unseen: typeof PhoneUnseen = ({ children }) => createPortal(<Activity mode="hidden">{children}</Activity>, nowhere)
