/**
 * Makes the table of maps: one for each player and name, deleted along with the player.
 */
export const mapSteps = [
  `create table maps (
    player text not null references players on delete cascade,
    name text not null,
    map jsonb not null,
    saved bigint not null,
    primary key (player, name)
  )`,
]
