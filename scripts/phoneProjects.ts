import { mkdirSync, writeFileSync } from 'node:fs'
import { AndroidConfig, type ConfigPlugin, withAndroidManifest, withDangerousMod, withEntitlementsPlist } from 'expo/config-plugins'

/** What `app.json` can't say about the projects for phones. The first plugin in its list has the last word. */
const withPhoneProjects: ConfigPlugin = config => withoutPush(withoutCopies(withGame(withInvitations(config))))
export default withPhoneProjects

const withGame: ConfigPlugin = config =>
  withAndroidManifest(config, changed => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(changed.modResults)
    const activity = AndroidConfig.Manifest.getMainActivityOrThrow(changed.modResults)
    // Without it tablets show the game upright.
    Object.assign(application.$, { 'android:appCategory': 'game' })
    // Screens are drawn from left to right in every language.
    application.$['android:supportsRtl'] = 'false'
    // "landscape" alone means one of the two sides.
    activity.$['android:screenOrientation'] = 'sensorLandscape'
    // `allowBackup` holds for the cloud alone.
    application.$['android:dataExtractionRules'] = '@xml/stays_here'
    return changed
  })

/** No other phone gets a copy of the sign-in secret: who moves there signs in. */
const withoutCopies: ConfigPlugin = config =>
  withDangerousMod(config, [
    'android',
    changed => {
      const folder = `${changed.modRequest.platformProjectRoot}/app/src/main/res/xml`
      const kept = ['root', 'file', 'database', 'sharedpref'].map(domain => `<exclude domain="${domain}" path="."/>`)
      mkdirSync(folder, { recursive: true })
      writeFileSync(
        `${folder}/stays_here.xml`,
        `<data-extraction-rules><device-transfer>${kept.join('')}</device-transfer></data-extraction-rules>\n`,
      )
      return changed
    },
  ])

/** No service sends messages yet, and a project that asks for them can only be signed by whoever has set one up. */
const withoutPush: ConfigPlugin = config =>
  withEntitlementsPlist(config, changed => {
    delete changed.modResults['aps-environment']
    return changed
  })

/** An invitation opens the game where it is installed. Phones ask the page whether that is right: see `server/gameLinks.ts`. */
const withInvitations: ConfigPlugin = config => {
  const page = process.env.EXPO_PUBLIC_DOWNLOAD_PAGE || process.env.EXPO_PUBLIC_SERVER
  if (!page?.startsWith('https:')) return config
  const { hostname: host, pathname: path } = new URL(page)
  const opening = { action: 'VIEW', category: ['BROWSABLE', 'DEFAULT'], autoVerify: true, data: [{ scheme: 'https', host, path }] }
  return {
    ...config,
    android: { ...config.android, intentFilters: [opening] },
    ios: { ...config.ios, associatedDomains: [`applinks:${host}`] },
  }
}
