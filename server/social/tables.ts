export const socialSteps = [
  // `room` is "global", "class", "clan", "practice" or "news"; `owner` the key of the class or clan. `post` is the message as it was sent.
  `create table chat_messages (
    id bigserial primary key,
    language text not null,
    room text not null,
    owner text not null default '',
    player text,
    post jsonb not null,
    approved boolean not null default true,
    created bigint not null
  )`,
  'create index chat_messages_room on chat_messages (language, room, owner, created)',
  // A message is named as the game names it, for those of simulated players have no row of their own.
  `create table chat_likes (
    message text not null,
    player text not null references players on delete cascade,
    primary key (message, player)
  )`,
  // A message goes to one player, or to all of `audience`: "all", "class" or "clan", the latter with the key in `owner`.
  `create table private_messages (
    id bigserial primary key,
    language text not null,
    sender text,
    receiver text,
    audience text,
    owner text not null default '',
    message jsonb not null,
    created bigint not null
  )`,
  'create index private_messages_receiver on private_messages (receiver, created)',
  // What a player has done with a message: hidden it, or taken its reward.
  `create table private_message_marks (
    message bigint not null references private_messages on delete cascade,
    player text not null references players on delete cascade,
    hidden boolean not null default false,
    collected boolean not null default false,
    primary key (message, player)
  )`,
  // Whoever takes the name of a player who has left must not find what was written by and to that one.
  'alter table chat_messages add foreign key (player) references players on delete cascade not valid',
  'alter table private_messages add foreign key (receiver) references players on delete cascade not valid',
  'create index private_messages_audience on private_messages (audience, owner) where audience is not null',
  // What players write about an item of a course. A reply has a `parent`, anything else a title and the texts of its item.
  `create table comments (
    id bigserial primary key,
    language text not null,
    vocab_id text not null,
    parent bigint references comments on delete cascade,
    player text not null references players on delete cascade,
    beast text not null,
    class_name text not null,
    title text,
    comment text not null,
    item jsonb,
    likes integer not null default 0,
    created bigint not null
  )`,
  'create index comments_item on comments (language, vocab_id) where parent is null',
  'create index comments_best on comments (language, likes, id) where parent is null',
  'create index comments_parent on comments (parent)',
  'create index comments_player on comments (player, language)',
  `create table comment_likes (
    comment bigint not null references comments on delete cascade,
    player text not null references players on delete cascade,
    primary key (comment, player)
  )`,
  'create index private_messages_sender on private_messages (sender, created) where sender is not null',
  // By which try the reward was taken: whoever never heard the answer asks once more with the same one.
  'alter table private_message_marks add column claim text',
  // The seasons whose winners have their letters: "arena Spanish 24".
  'create table rewarded_seasons (name text primary key)',
  // A letter stays when its sender leaves. Whoever takes the name next hasn't written it.
  `update private_messages set sender = null where sender is not null
     and not exists (select key from players where key = sender and players.created <= private_messages.created)`,
  'alter table private_messages add foreign key (sender) references players on delete set null',
  // What was written in classes that are gone.
  `delete from chat_messages where room = 'class' and owner ~ '[a-z]' and owner <> 'Admin' and owner not in (select key from classes)`,
  `delete from private_messages where audience = 'class' and owner ~ '[a-z]' and owner <> 'Admin' and owner not in (select key from classes)`,
  'alter table chat_likes add column created timestamptz not null default now()',
  // Whoever leaves is found by an index in every table.
  'create index chat_likes_player on chat_likes (player)',
  'create index chat_messages_player on chat_messages (player)',
  'create index comment_likes_player on comment_likes (player)',
  'create index private_message_marks_player on private_message_marks (player)',
  // `behind`: so much of the same author, or of newcomers at his address, stands before all others that this one makes room for theirs.
  'alter table chat_messages add column behind boolean not null default false',
  'create index chat_messages_before on chat_messages (language, room, owner, created) where not behind',
  'create index chat_messages_behind on chat_messages (language, room, owner, created) where behind',
  'alter table comments add column behind boolean not null default false',
  // The clan that has won a week of the bosses, whoever comes and goes there later; "" once it is gone.
  'alter table rewarded_seasons add column winner text',
] as const
