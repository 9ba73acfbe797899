/**
 * Renders nothing, whatever it is given; the optional prop is ignored.
 */
export default function AllBeasts(_: { isModal?: boolean }) {
  return null
}
