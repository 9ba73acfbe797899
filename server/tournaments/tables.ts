export const tournamentSteps = [
  // The league that a player has reached in a course; without a row it is the lowest.
  `create table tournament_leagues (
    player text not null references players on delete cascade,
    language text not null,
    league text not null,
    primary key (player, language)
  )`,
  // Who has joined a league tournament before its field is drawn.
  `create table tournament_entries (
    language text not null,
    week integer not null,
    player text not null references players on delete cascade,
    tournament text not null,
    beast text not null,
    joined bigint not null,
    primary key (language, week, player)
  )`,
  // League tournaments from their first attack on. `users` is the bracket from the top, `rounds` how many are decided.
  `create table tournaments (
    language text not null,
    week integer not null,
    name text not null,
    league text not null,
    start bigint not null,
    users jsonb not null,
    rounds integer not null default 0,
    results jsonb,
    primary key (language, week, name)
  )`,
  'create index arena_battles_tournaments on arena_battles (language, tournament_key) where tournament_key is not null',
] as const
