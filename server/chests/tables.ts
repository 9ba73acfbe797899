export const chestSteps = [
  // `which` is the check as JSON text, so that the road's "5" and the teacher's 5 are two. `batch` counts the requests that paid.
  `create table chest_checks (
    player text not null references players on delete cascade,
    language text not null,
    which text not null,
    batch integer not null,
    primary key (player, language, which)
  )`,
  // The chests that the player was ever given here, and those opened.
  `create table super_chests (
    player text not null references players on delete cascade,
    language text not null,
    granted integer not null default 0,
    opened integer not null default 0,
    batch integer not null default 0,
    primary key (player, language)
  )`,
] as const
