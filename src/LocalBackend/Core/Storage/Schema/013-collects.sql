-- fame and currency that wait to be claimed; the number gives their order and marks where a page ends
create table collects (
    number integer primary key autoincrement,
    id text not null unique,
    profile_id text not null references profiles on delete cascade,
    type text not null,
    fame integer not null,
    coins integer not null,
    diamonds integer not null,
    sender_id text,
    content_id text,
    sub_type text
);
create index collects_of_profile on collects (profile_id, type);

create table item_collects (
    number integer primary key autoincrement,
    id text not null unique,
    profile_id text not null references profiles on delete cascade,
    type text not null,
    item_id text not null,
    sub_type text
);
create index item_collects_of_profile on item_collects (profile_id);

-- how often a player has had a reward in the period when he last did; periods begin at that time
create table period_rewards (
    profile_id text not null references profiles on delete cascade,
    reward_id text not null,
    period integer not null,
    count integer not null,
    primary key (profile_id, reward_id)
) without rowid;
