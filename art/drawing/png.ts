import { createRequire } from 'node:module'
import { renderAsync } from '@resvg/resvg-js'
import sharp from 'sharp'
import type { Picture } from './picture'

const font = createRequire(__filename).resolve('@expo-google-fonts/montserrat/700Bold/Montserrat_700Bold.ttf')

/** Only the game's own font is loaded, so that a picture looks the same on every machine. */
const fonts = { loadSystemFonts: false, fontFiles: [font], defaultFontFamily: 'Montserrat' }

export async function png({ draw, width, colours = 128 }: Picture): Promise<Buffer> {
  const image = await renderAsync(draw(), { fitTo: { mode: 'width', value: width }, font: fonts })
  return sharp(image.asPng()).png({ palette: true, colours, dither: 0, effort: 8 }).toBuffer()
}
