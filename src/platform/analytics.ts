type Parameters = Record<string, string | number | boolean | undefined>
type AnalyticsReceiver = {
  logEvent: (name: string, parameters?: Parameters) => void
  setUser: (id: string, properties: Record<string, string>) => void
}

let receiver: AnalyticsReceiver | undefined

/** Names the service that counts events. Without one nothing is counted, and nothing leaves the device. @public */
export const setAnalyticsReceiver = (to?: AnalyticsReceiver): void => {
  receiver = to
}

export const analytics: AnalyticsReceiver = {
  logEvent: (name, parameters) => receiver?.logEvent(name, parameters),
  setUser: (id, properties) => receiver?.setUser(id, properties),
}
