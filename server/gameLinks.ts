import type { FastifyInstance } from 'fastify'
import { expo } from '../app.json'
import type { Settings } from './settings'

/** Phones open an invitation in the installed game only if the page that it leads to names this game as its own. */
export function addGameLinks(app: FastifyInstance, { androidCertificate, appleTeam }: Settings): void {
  const answers = {
    'assetlinks.json': androidCertificate && [
      {
        relation: ['delegate_permission/common.handle_all_urls'],
        target: { namespace: 'android_app', package_name: expo.android.package, sha256_cert_fingerprints: [androidCertificate] },
      },
    ],
    'apple-app-site-association': appleTeam && {
      applinks: { details: [{ appIDs: [`${appleTeam}.${expo.ios.bundleIdentifier}`], components: [{ '?': { u: '?*' } }] }] },
    },
  }
  for (const [name, answer] of Object.entries(answers))
    app.get(`/.well-known/${name}`, async (_asked, reply) => answer || reply.status(404).send(''))
}
