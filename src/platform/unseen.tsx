import { Activity, type ReactNode } from 'react'

/** Draws something that nobody sees, between everything else, and runs none of its effects. */
export const Unseen = ({ children }: { children: ReactNode }): ReactNode => <Activity mode="hidden">{children}</Activity>
