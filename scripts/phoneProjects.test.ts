import { execFileSync } from 'node:child_process'

type Element = { $: Record<string, string> }
type Activity = Element & { 'intent-filter': (Element & { data?: Element[] })[] }

/** What the projects for phones would hold, without writing them. */
function projects(server: string) {
  const env = { ...process.env, EXPO_OFFLINE: '1', EXPO_PUBLIC_SERVER: server, EXPO_PUBLIC_DOWNLOAD_PAGE: undefined }
  const text = execFileSync(process.execPath, ['node_modules/expo/bin/cli', 'config', '--type', 'introspect', '--json'], { env })
  const { android, ios } = JSON.parse(String(text))._internal.modResults
  const { application, 'uses-permission': permissions } = android.manifest.manifest
  const game = application[0] as Element & { activity: Activity[] }
  return { ios, game, activity: game.activity[0]!, permissions: permissions as Element[] }
}

it('makes a game for both sides of landscape that asks for no more than it needs', () => {
  const { ios, game, activity, permissions } = projects('https://play.example/game/')
  expect(activity.$['android:screenOrientation']).toBe('sensorLandscape')
  expect(game.$).toMatchObject({ 'android:appCategory': 'game', 'android:supportsRtl': 'false' })
  expect(game.$).toMatchObject({ 'android:allowBackup': 'false', 'android:dataExtractionRules': '@xml/stays_here' })
  const asked = permissions.filter(({ $ }) => $['tools:node'] !== 'remove').map(({ $ }) => $['android:name'])
  expect(asked.sort()).toEqual(['INTERNET', 'RECORD_AUDIO', 'VIBRATE'].map(name => `android.permission.${name}`))
  expect(ios.infoPlist).toMatchObject({ ITSAppUsesNonExemptEncryption: false, ExpoLocalization_supportsRTL: false })

  const links = activity['intent-filter'].at(-1)
  expect(links).toMatchObject({ $: { 'android:autoVerify': 'true' } })
  expect(links?.data?.[0]?.$).toEqual({ 'android:scheme': 'https', 'android:host': 'play.example', 'android:path': '/game/' })
  expect(ios.entitlements).toEqual({ 'com.apple.developer.associated-domains': ['applinks:play.example'] })
})
