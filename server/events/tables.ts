export const eventSteps = [
  // `period` is "week 2922" or "month 1512"; `extra` the wrong answers or the first places that stand beside the score.
  `create table event_scores (
    player text not null references players on delete cascade,
    language text not null,
    period text not null,
    type text not null,
    score integer not null,
    extra integer not null default 0,
    updated bigint not null,
    primary key (language, period, type, player)
  )`,
  // The order of the ranking: a place is counted, not looked for.
  'create index event_scores_order on event_scores (language, period, type, (-score), updated, player)',
  // Who has won a week or month: nobody where a simulated player has.
  `create table event_winners (
    language text not null,
    kind text not null,
    id integer not null,
    player text not null,
    primary key (language, kind, id)
  )`,
  // Whoever takes the name of a player who has left hasn't won anything yet.
  'alter table event_winners alter column player drop not null',
  'update event_winners set player = null where player not in (select key from players)',
  'alter table event_winners add foreign key (player) references players on delete set null',
  // Won events are ranked with all else that players collect.
  `insert into counts select player, language, kind || 'ly_event_wins', count(*) from event_winners
   where player is not null group by player, language, kind`,
  // Whoever leaves is found by an index in every table.
  'create index event_scores_player on event_scores (player)',
  'create index event_winners_player on event_winners (player)',
  // With the columns themselves in it, the index alone tells how many are ahead.
  'drop index event_scores_order',
  'create index event_scores_order on event_scores (language, period, type, (-score), updated, player) include (score)',
] as const
