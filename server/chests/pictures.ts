import { readFile } from 'node:fs/promises'
import type { FastifyInstance } from 'fastify'
import { beasts } from '../../src/rules/beasts/beastKinds'
import { lookUp } from '../../src/rules/lookUp'

const skies: Readonly<Record<string, string>> = Object.fromEntries(
  ['common', 'rare', 'legendary'].map(name => [name, `server/pictures/spirits/${name}.png`]),
)

/** The pictures of spirits: the sky behind them by their rarity, and the beast by its kind. Players keep their addresses for good. */
export function addSpiritPictures(app: FastifyInstance): void {
  app.get<{ Params: { name: string } }>('/spirits/:name.png', async ({ params: { name } }, reply) => {
    const beast = lookUp(beasts, name)
    const path = beast ? `src/assets/images/${beast.fullImage}.png` : lookUp(skies, name)
    if (!path) return reply.status(404).send('')
    return reply
      .header('Cache-Control', 'public, max-age=604800')
      .type('image/png')
      .send(await readFile(path))
  })
}
