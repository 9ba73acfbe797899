export const playerSteps = [
  `create table players (
    key text primary key,
    username text not null,
    account_id text not null unique references accounts on delete cascade,
    banned boolean not null default false,
    clan_key text,
    created bigint not null
  )`,
  // One game for each player and course. `summary` is the last upload without the stored copy: rankings and profiles read it.
  `create table games (
    player text not null references players on delete cascade,
    language text not null,
    stored_data text not null default '',
    upload_date bigint not null default 0,
    summary jsonb not null default '{}',
    created bigint not null,
    primary key (player, language)
  )`,
  `create table remote_actions (
    id bigserial primary key,
    player text not null references players on delete cascade,
    language text not null,
    action jsonb not null,
    created bigint not null
  )`,
  `create table events (
    id bigserial primary key,
    kind text not null,
    player text,
    language text,
    details jsonb not null,
    created bigint not null
  )`,
  `create table milestones (
    player text not null references players on delete cascade,
    language text not null,
    which text not null,
    created bigint not null,
    primary key (player, language, which)
  )`,
  `create table classes (
    key text primary key,
    name text not null,
    language text not null,
    password text not null,
    type text not null,
    students_max integer not null,
    creator text not null references players on delete cascade,
    expiration bigint not null,
    created bigint not null
  )`,
  `create table fixes (
    id bigserial primary key,
    kind text not null,
    player text not null,
    language text not null,
    fix jsonb not null,
    created bigint not null
  )`,
  // What rankings compare, so that nobody's place takes a look at every game.
  `create table counts (
    player text not null references players on delete cascade,
    language text not null,
    key text not null,
    count float8 not null,
    primary key (player, language, key)
  )`,
  'create index counts_rank on counts (language, key, count)',
  // What games tell of their players' first steps and of errors.
  'alter table events rename to logs',
  'alter table logs add foreign key (player) references players on delete cascade not valid',
  // The order of the best students: by their grade, then by their right answers.
  `create table students (
    player text not null references players on delete cascade,
    language text not null,
    grade float8 not null,
    correct float8 not null,
    primary key (language, player)
  )`,
  `insert into students select player, language,
     coalesce(max(count) filter (where key = 'grade_number'), 0),
     coalesce(max(count) filter (where key = 'questions_answered_correctly'), 0) from counts group by player, language`,
  'create index students_order on students (language, (-grade), (-correct), player)',
  // They wait until the game has named them as taken. `handed`: they were told before.
  'alter table remote_actions add column name text not null default gen_random_uuid()::text, add column handed boolean not null default false',
  'create unique index remote_actions_name on remote_actions (player, language, name)',
  // Whoever leaves is found by an index in every table.
  'create index classes_creator on classes (creator)',
  'create index logs_player on logs (player)',
  'create index students_player on students (player)',
  // In the order of the rankings, and with the columns themselves: the index alone tells how many are ahead.
  'create index counts_order on counts (language, key, (-count), player) include (count)',
  'drop index counts_rank',
  'drop index students_order',
  'create index students_order on students (language, (-grade), (-correct), player) include (grade, correct)',
  // For all courses: see `joinParentalControls`.
  'alter table players add column parental_controls jsonb',
  // For all courses and devices: see `joinStreaks`.
  'alter table players add column logins jsonb',
] as const
