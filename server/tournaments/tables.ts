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
  // Tournaments that players make. `key` is the name in lower case, `password` its fingerprint, never the word itself.
  `create table custom_tournaments (
    id bigserial primary key,
    language text not null,
    key text not null,
    name text not null,
    admin text not null references players on delete cascade,
    password text,
    stage text not null default 'signup',
    best_of integer not null,
    type text not null,
    grade integer not null,
    questions integer not null,
    show_flags boolean not null,
    created bigint not null,
    ended bigint,
    unique (language, key)
  )`,
  // `wins` has a number for each round. Simulated players race by themselves: `raced` says since when one is free.
  `create table custom_players (
    id bigserial primary key,
    tournament bigint not null references custom_tournaments on delete cascade,
    player text not null,
    real_player text references players on delete cascade,
    username text not null,
    beast text not null,
    flag text not null,
    nickname text,
    position integer not null,
    wins integer[] not null default '{0,0,0,0,0,0}',
    raced bigint not null default 0,
    unique (tournament, player)
  )`,
  // Whoever leaves is found by an index in every table.
  'create index custom_players_real_player on custom_players (real_player)',
  'create index custom_tournaments_admin on custom_tournaments (admin)',
  'create index tournament_entries_player on tournament_entries (player)',
] as const
