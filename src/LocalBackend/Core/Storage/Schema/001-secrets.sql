create table secrets (
    name text primary key,
    value blob not null
) without rowid;
