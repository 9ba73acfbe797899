export const raceSteps = [
  // Servers that share a database show here that they run.
  'create table race_servers (id text primary key, seen timestamptz not null default now())',
  // One server runs a room, from memory. `state` is what it last wrote down, for whoever takes the room over. `entry` is the room's
  // line in the list of open rooms.
  `create table race_rooms (
    id text primary key,
    language text not null,
    server text,
    entry text,
    state text not null,
    created bigint not null
  )`,
  'create index race_rooms_language on race_rooms (language, created)',
  // `tournament` names the tournament that a match belongs to; the match itself is named by its room.
  `create table race_results (
    id bigserial primary key,
    language text not null,
    name text not null,
    tournament text,
    record jsonb not null,
    created bigint not null
  )`,
  'create index race_results_match on race_results (language, tournament, name) where tournament is not null',
  `create table race_places (
    result bigint not null references race_results on delete cascade,
    player text not null references players on delete cascade,
    primary key (player, result)
  )`,
  // Whoever has opened a free room: a player has one that waits for its race.
  'alter table race_rooms add column host text',
  'create index race_rooms_host on race_rooms (host)',
  'create index race_places_result on race_places (result)',
  // So many rooms of the same host, or of newcomers at his address, stand before all others that this one makes room for theirs.
  'alter table race_rooms add column behind boolean not null default false',
] as const
