-- who has looked at a creation; each player counts once
create table views (
    creation_id text not null references creations on delete cascade,
    profile_id text not null references profiles on delete cascade,
    primary key (creation_id, profile_id)
) without rowid;
