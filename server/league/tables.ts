export const leagueSteps = [
  // `round` is its start. `scores` has a tenth of a percent for each boss, `score` is their sum and `reached` the time of the last change.
  `create table league_members (
    player text not null references players on delete cascade,
    language text not null,
    round bigint not null,
    grade integer not null,
    score integer not null default 0,
    reached bigint not null,
    scores integer[] not null default '{0,0,0,0,0,0,0}',
    beast text not null,
    level integer not null,
    joined bigint not null,
    won boolean not null default false,
    primary key (player, language, round)
  )`,
  // The order of the rankings, of one grade and of all.
  'create index league_members_grade on league_members (language, round, grade, (-score), reached, player)',
  'create index league_members_all on league_members (language, round, (-score), reached, player)',
  // With the columns themselves in it, the index alone tells how many are ahead.
  'drop index league_members_grade',
  'create index league_members_grade on league_members (language, round, grade, (-score), reached, player) include (score)',
  'drop index league_members_all',
  'create index league_members_all on league_members (language, round, (-score), reached, player) include (score)',
] as const
