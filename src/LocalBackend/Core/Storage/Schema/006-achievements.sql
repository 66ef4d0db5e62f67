create table achievements (
    profile_id text not null references profiles on delete cascade,
    id text not null,
    achieved integer not null,
    seen integer not null default 0,
    primary key (profile_id, id)
) without rowid;
