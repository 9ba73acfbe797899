export const examSteps = [
  // `exam` is its start, `score` the share of right answers in tenths of a percent. `submitted` is null until there is a result.
  `create table exam_results (
    player text not null references players on delete cascade,
    language text not null,
    exam bigint not null,
    grade integer not null,
    score integer not null default 0,
    seconds integer not null default 0,
    joined bigint not null,
    submitted bigint,
    won boolean not null default false,
    primary key (player, language, exam)
  )`,
  // The order of the rankings, of one grade and of all.
  'create index exam_results_grade on exam_results (language, exam, grade, (-score), seconds, player)',
  'create index exam_results_all on exam_results (language, exam, (-score), seconds, player)',
  // As in the other contests.
  'alter table exam_results rename column exam to round',
  // With the columns themselves in it, the index alone tells how many are ahead.
  'drop index exam_results_grade',
  'create index exam_results_grade on exam_results (language, round, grade, (-score), seconds, player) include (score)',
  'drop index exam_results_all',
  'create index exam_results_all on exam_results (language, round, (-score), seconds, player) include (score)',
] as const
