create table conversations (
    id text primary key,
    -- the smaller id stands first, so that a pair has one conversation
    one text not null references profiles on delete cascade,
    other text not null references profiles on delete cascade,
    created integer not null,
    unique (one, other)
);

create index conversations_of_other on conversations (other);

create table messages (
    number integer primary key autoincrement,
    conversation_id text not null references conversations on delete cascade,
    author text not null,
    -- as it came out of the word filter
    text text not null,
    sent integer not null,
    is_read integer not null default 0
);

create index messages_of_conversation on messages (conversation_id, number);
