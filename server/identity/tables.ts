export const accountSteps = [
  `create table accounts (
    id text primary key,
    email text unique,
    password text,
    display_name text not null default '',
    is_admin boolean not null default false,
    created bigint not null
  )`,
  `create table sessions (
    refresh text primary key,
    account_id text not null references accounts on delete cascade,
    created bigint not null
  )`,
  'create index sessions_account on sessions (account_id)',
  `create table resets (
    secret text primary key,
    account_id text not null references accounts on delete cascade,
    expires bigint not null
  )`,
  `create table outbox (
    id bigserial primary key,
    receiver text not null,
    subject text not null,
    body text not null,
    created bigint not null
  )`,
  'create table secrets (name text primary key, value text not null)',
  // Refused log-ins, by the name or address that was tried.
  'create table refused_logins (tried text primary key, count integer not null, until bigint not null)',
  // How much has lately come from an address or gone to one.
  'create table limits (name text primary key, count float8 not null, until bigint not null)',
  // When its account last showed it. Sessions of accounts with an address end after a year without it.
  'alter table sessions add column used bigint not null default 0',
  'update sessions set used = extract(epoch from now()) * 1000',
  'create index resets_account_id on resets (account_id)',
  // When a page came back that may go on with another session. Whoever still uses this one takes the mark away.
  'alter table sessions add column left_at bigint',
  // On how many days it has asked for something, and the last of them.
  'alter table accounts add column days integer not null default 0, add column last_day integer not null default 0',
  'update accounts set days = least(100, 1 + (extract(epoch from now()) * 1000 - created) / 86400000)',
  // Sessions of deleted accounts: a game that still plays with one must not join again as if an older copy of the database had forgotten it.
  'create table deleted_sessions (refresh text primary key, created bigint not null)',
] as const
