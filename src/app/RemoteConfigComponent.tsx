import { useContext, useEffect } from 'react'
import { remoteDefaults } from '../game/remoteDefaults'
import { useOwner } from '../platform/owner'
import { RemoteContext } from '../platform/remote'
import { remoteConfig } from '../platform/remoteConfig'

/** Draws nothing: it brings the operators' texts and switches into the game, and the built-in ones until then. */
export default function RemoteConfigComponent() {
  const remote = useContext(RemoteContext)
  const owner = useOwner()
  useEffect(() => {
    remote.update({ store: remoteDefaults })
    remoteConfig.setDefaults(remoteDefaults)
    owner.reply(remoteConfig.fetchAndActivate()).then(
      () => remote.update({ store: remoteConfig.getAll(), updated: true }),
      () => remote.update({ store: remoteDefaults, updated: true }),
    )
  }, [remote, owner])
  return null
}
