export const classSteps = [
  // The class of a player in a course: the key of one made by players, or the digits of an automatic one.
  `create table class_members (
    player text not null references players on delete cascade,
    language text not null,
    class text not null,
    joined bigint not null,
    primary key (player, language)
  )`,
  'create index class_members_class on class_members (language, class)',
  // Right answers. `period` is "day 20454" or "week 2922".
  `create table class_totals (
    player text not null references players on delete cascade,
    language text not null,
    period text not null,
    total integer not null,
    primary key (player, language, period)
  )`,
  'create index class_totals_period on class_totals (language, period)',
  // Whoever has deleted a class is in none.
  "delete from class_members where class = '007'",
  // The class that the total counts for. It follows the player while the period runs, and stays once that is over.
  'alter table class_totals add column class text',
  `update class_totals set class = class_members.class from class_members
   where class_members.player = class_totals.player and class_members.language = class_totals.language`,
  'create index class_totals_class on class_totals (language, class, period)',
  // With the totals themselves: the index alone adds them up.
  'create index class_totals_sum on class_totals (language, period, class) include (total)',
  'drop index class_totals_period',
  // What players have counted for a class who have left the game since.
  `create table class_left_totals (
    language text not null,
    class text not null,
    period text not null,
    total bigint not null,
    primary key (language, class, period)
  )`,
] as const
