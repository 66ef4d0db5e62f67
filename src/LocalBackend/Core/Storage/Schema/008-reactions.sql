-- what players think of creations; each has one opinion of each
create table reactions (
    creation_id text not null references creations on delete cascade,
    profile_id text not null references profiles on delete cascade,
    type text not null,
    primary key (creation_id, profile_id)
) without rowid;
