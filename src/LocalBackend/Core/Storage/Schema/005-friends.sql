create table friend_requests (
    sender text not null references profiles on delete cascade,
    receiver text not null references profiles on delete cascade,
    created integer not null,
    primary key (sender, receiver)
) without rowid;

create index friend_requests_of_receiver on friend_requests (receiver);

-- each friendship stands here twice, once for either friend
create table friendships (
    profile_id text not null references profiles on delete cascade,
    friend_id text not null references profiles on delete cascade,
    created integer not null,
    primary key (profile_id, friend_id)
) without rowid;

create table blocks (
    blocker text not null references profiles on delete cascade,
    blocked text not null references profiles on delete cascade,
    created integer not null,
    primary key (blocker, blocked)
) without rowid;

create index blocks_of_blocked on blocks (blocked);
