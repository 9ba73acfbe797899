export const clanSteps = [
  `create table clans (
    language text not null,
    key text not null,
    name text not null,
    slogan text not null,
    created bigint not null,
    lineup jsonb,
    lineup_cycle integer,
    primary key (language, key)
  )`,
  // A player has one clan in each course. Whoever has the smallest role leads: 0 the leader, 1 an admin, 2 a member. Simulated players
  // stand here only where a real one has let them in.
  `create table clan_members (
    player text not null,
    language text not null,
    clan text not null,
    role integer not null,
    ready boolean not null default true,
    joined bigint not null,
    real_player text references players on delete cascade,
    primary key (player, language)
  )`,
  'create index clan_members_clan on clan_members (language, clan)',
  // Who asks to join, and which simulated players were turned away.
  `create table clan_requests (
    language text not null,
    clan text not null,
    player text not null,
    refused boolean not null default false,
    created bigint not null,
    real_player text references players on delete cascade,
    primary key (language, clan, player)
  )`,
  // Wars with real players. The pairings of a cycle are drawn once.
  'create table clan_war_cycles (language text not null, cycle integer not null, primary key (language, cycle))',
  `create table clan_wars (
    language text not null,
    id text not null,
    cycle integer not null,
    sides jsonb not null,
    outcome jsonb,
    primary key (language, id)
  )`,
  'create index clan_wars_cycle on clan_wars (language, cycle)',
  'create table clan_purses (language text not null, war text not null, position integer not null, primary key (language, war, position))',
  `create table clan_boss_results (
    language text not null,
    week integer not null,
    clan text not null,
    player text not null references players on delete cascade,
    category text not null,
    result float8 not null,
    primary key (language, week, clan, player, category)
  )`,
  "create index arena_battles_wars on arena_battles (language, (record ->> 'war_id')) where clan_war",
  // The clan is another one in each course.
  'alter table players drop column clan_key',
  // What a player has taken from all bosses is ranked.
  'create index clan_boss_results_player on clan_boss_results (player, language)',
  `insert into counts select player, language, 'bosses_total', sum(result) from clan_boss_results group by player, language`,
  // Every request looks for the clan of whoever asks.
  'create index clan_members_real_player on clan_members (real_player, language)',
  'create index clan_requests_real_player on clan_requests (real_player)',
  // In the order of their rights, and with all that lists of clans need: the index alone counts them.
  'create index clan_members_order on clan_members (language, clan, role, joined, player) include (real_player)',
  'drop index clan_members_clan',
  // Results count for the clan as long as the player is in it.
  'alter table clan_boss_results add column counts boolean not null default true',
  `update clan_boss_results own set counts = false
   where clan is distinct from (select clan from clan_members where player = own.player and language = own.language)`,
  'create index clan_boss_results_sum on clan_boss_results (language, week, category, clan) include (result) where counts',
  // So many newcomers at the same address ask this clan that this one waits until the others are answered.
  'alter table clan_requests add column behind boolean not null default false',
] as const
