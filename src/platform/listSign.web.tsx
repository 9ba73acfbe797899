import type { ListSignProps } from './listSign'

const draw = (d: string, color: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24"><path d="${d}" fill="${color}"/></svg>`

/** As a picture: a browser goes through every drawing of a page again when a list scrolls. */
export const ListSign = ({ d, color, size }: ListSignProps) => (
  <img
    src={`data:image/svg+xml,${encodeURIComponent(draw(d, color))}`}
    alt=""
    draggable={false}
    style={{ width: size, height: size, flexShrink: 0, pointerEvents: 'none' }}
  />
)
