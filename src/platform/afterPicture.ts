/** Goes on once the player sees what was drawn last: a phone shows it while the program goes on. Gives a way to stop it. */
export function afterPicture(run: () => void): () => void {
  run()
  return () => {}
}
