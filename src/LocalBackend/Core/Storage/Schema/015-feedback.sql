-- what players have written to the makers of the game; data is the JSON that the client sent
create table feedback (
    profile_id text not null references profiles on delete cascade,
    message text not null,
    data text not null,
    primary key (profile_id, message)
) without rowid;

-- charges that a developer may complete until a moment, in seconds since 1970
create table reservations (
    id text primary key,
    profile_id text not null references profiles on delete cascade,
    charges text not null,
    ends integer not null,
    is_completed integer not null default 0
) without rowid;
