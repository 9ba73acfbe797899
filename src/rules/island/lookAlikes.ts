/** Rooms with the same furniture: these show the picture of another. */
export const lookAlikes: Readonly<Record<string, string>> = {
  lakeHouse: 'strawHouse',
  townHouse1Inner: 'strawHouse',
  townHouse3Inner: 'strawHouse',
}
