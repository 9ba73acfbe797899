export default function BattleOnline() {
  return null
}
