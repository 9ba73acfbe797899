import { createRequire } from 'node:module'
import { crc32 } from 'node:zlib'
import { renderAsync } from '@resvg/resvg-js'
import sharp from 'sharp'
import type { Picture } from './picture'

const font = createRequire(__filename).resolve('@expo-google-fonts/montserrat/700Bold/Montserrat_700Bold.ttf')

/** Only the game's own font is loaded, so that a picture looks the same on every machine. */
const fonts = { loadSystemFonts: false, fontFiles: [font], defaultFontFamily: 'Montserrat' }

export async function png({ draw, width, colours = 128, format }: Picture): Promise<Buffer> {
  const image = await renderAsync(draw(), { fitTo: { mode: 'width', value: width }, font: fonts })
  // Nothing may bleed over the edges: neighbours have to meet without a seam.
  if (format === 'jpg') return sharp(image.asPng()).jpeg({ quality: 90, chromaSubsampling: '4:4:4', mozjpeg: true }).toBuffer()
  return cleared(await sharp(image.asPng()).png({ palette: true, colours, dither: 0, effort: 8 }).toBuffer())
}

/** An empty ground may come out of the palette almost, but not fully transparent, and would be seen as a faint box. */
function cleared(file: Buffer): Buffer {
  const name = file.indexOf('tRNS')
  if (name < 0) return file
  const end = name + 4 + file.readUInt32BE(name - 4)
  const alphas = file.subarray(name + 4, end)
  const faintest = Math.min(...alphas)
  if (faintest > FAINT) return file
  alphas[alphas.indexOf(faintest)] = 0
  file.writeUInt32BE(crc32(file.subarray(name, end)), end)
  return file
}
const FAINT = 12
