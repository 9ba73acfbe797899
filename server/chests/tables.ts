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
  // `arrived` in seconds.
  `create table spirits (
    id serial primary key,
    player text not null references players on delete cascade,
    language text not null,
    arrived bigint not null,
    record jsonb not null,
    unique (player, language, arrived)
  )`,
  // What the last opening of each size gave, in case its answer is lost.
  `create table chest_openings (
    player text not null references players on delete cascade,
    language text not null,
    amount integer not null,
    opening bigint,
    chests jsonb not null,
    primary key (player, language, amount)
  )`,
] as const
