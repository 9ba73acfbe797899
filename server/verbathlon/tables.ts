import { eventOf, tracks } from './events'

const titles = tracks.flatMap(track => Array.from({ length: 11 }, (_, place) => `('${track}', ${place}, '${eventOf(track, place).title}')`))

export const verbathlonSteps = [
  // Whoever has joined a preliminary of the week. `room` is the heat that the player was led to, `entered` whether the player was there.
  `create table verbathlon_entries (
    language text not null,
    track text not null,
    week integer not null,
    player text not null,
    real_player text references players on delete cascade,
    username text not null,
    icon text not null,
    flag text not null,
    wins integer not null default 0,
    points integer not null default 0,
    last_qualifier integer not null,
    room text,
    entered boolean not null default false,
    joined bigint not null,
    primary key (language, track, week, player)
  )`,
  'create index verbathlon_entries_player on verbathlon_entries (player, language, joined)',
  // Runs whose simulated heats have been raced.
  `create table verbathlon_runs (
    language text not null, track text not null, week integer not null, cycle integer not null,
    primary key (language, track, week, cycle)
  )`,
  // Finals that are over: `places` in their order.
  `create table verbathlon_finals (
    id bigserial primary key,
    language text not null,
    track text not null,
    week integer not null,
    title text not null,
    players integer not null,
    ended bigint not null,
    places jsonb not null,
    record bigint references race_results on delete set null,
    unique (language, track, week)
  )`,
  // The best race of each event.
  `create table verbathlon_records (
    language text not null,
    title text not null,
    time float8 not null,
    created bigint not null,
    record jsonb not null,
    primary key (language, title)
  )`,
  'create index verbathlon_entries_real_player on verbathlon_entries (real_player)',
  'create index verbathlon_finals_record on verbathlon_finals (record)',
  // Simulated players raced among themselves in times that nobody can reach. The records are those of races with real players.
  `delete from verbathlon_records where not exists (select 1 from race_places where result = (record ->> 'id')::bigint)`,
  `insert into verbathlon_records
   select distinct on (race.language, title) race.language, title, (record ->> 'first_time')::float8, created, record || jsonb_build_object('id', id)
   from race_results race join (values ${titles.join(', ')}) event (track, place, title)
     on split_part(tournament, ' ', 3) = track and substring(tournament from '^ verbathlon \\w+ (\\d+)$')::integer % 11 = place
   where exists (select 1 from race_places where result = race.id)
   order by race.language, title, 3 on conflict do nothing`,
  // The others are made anew when somebody next looks.
  'delete from verbathlon_runs where cycle = 6',
] as const
