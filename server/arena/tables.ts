export const arenaSteps = [
  `create table arena_players (
    player text not null references players on delete cascade,
    language text not null,
    mmr integer not null default 1200,
    last_login bigint not null default 0,
    snapshot jsonb not null default '{}',
    primary key (player, language)
  )`,
  // Who has joined which arena: "global", "even" or "class".
  `create table arena_members (
    player text not null references players on delete cascade,
    language text not null,
    arena text not null,
    joined bigint not null,
    primary key (player, language, arena)
  )`,
  // Whoever has no row yet in a season begins it with the first rating.
  `create table arena_ratings (
    player text not null references players on delete cascade,
    language text not null,
    arena text not null,
    season integer not null,
    rating integer not null,
    wins integer not null default 0,
    losses integer not null default 0,
    primary key (language, arena, season, player)
  )`,
  // `attacker` and `defender` are keys of players, real or simulated. `deadline` is in milliseconds; `record` holds what the game reads back.
  `create table arena_battles (
    id text primary key,
    language text not null,
    arena text not null,
    attacker text not null,
    defender text not null,
    status text not null,
    deadline bigint not null,
    clan_war boolean not null default false,
    tournament_key text,
    record jsonb not null,
    questions text,
    created bigint not null
  )`,
  'create index arena_battles_defender on arena_battles (defender, language, status)',
  'create index arena_battles_attacker on arena_battles (attacker, language)',
  // When the battle goes on by itself: a simulated player answers, or the time to defend is up.
  'alter table arena_battles add column due bigint',
  'create index arena_battles_due on arena_battles (due) where due is not null',
  // The sides that are real players: a battle goes when one of them is deleted.
  'alter table arena_battles add column real_attacker text references players on delete cascade',
  'alter table arena_battles add column real_defender text references players on delete cascade',
  // The order of the ranking: a place is counted, not looked for.
  'create index arena_ratings_order on arena_ratings (language, arena, season, (-rating), (-wins), player)',
  // Who has been told how the battle ended.
  "alter table arena_battles add column told jsonb not null default '[]'",
  'create index arena_battles_meetings on arena_battles (language) where clan_war or tournament_key is not null',
  // Of equals in a monthly event the better one of the month's arena stands in front.
  'alter table event_scores add column rating integer not null default 1200',
  `update event_scores set rating = arena.rating from arena_ratings arena
   where arena.arena = 'global' and arena.player = event_scores.player and arena.language = event_scores.language
     and event_scores.period = 'month ' || arena.season`,
  'create index event_scores_ties on event_scores (language, period, type, (-score), (-rating), updated, player)',
  // Whoever leaves is found by an index in every table. By these two a player's last battles are found as well.
  'create index arena_battles_real_attacker on arena_battles (real_attacker, language, arena, created) where real_attacker is not null',
  'create index arena_battles_real_defender on arena_battles (real_defender, language, arena, created) where real_defender is not null',
  'create index arena_ratings_player on arena_ratings (player)',
  'create index arena_battles_answered on arena_battles (deadline) where questions is not null',
  // With the columns themselves in it, the index alone tells how many are ahead.
  'drop index arena_ratings_order',
  'create index arena_ratings_order on arena_ratings (language, arena, season, (-rating), (-wins), player) include (rating, wins)',
  'drop index event_scores_ties',
  'create index event_scores_ties on event_scores (language, period, type, (-score), (-rating), updated, player) include (score, rating)',
] as const
