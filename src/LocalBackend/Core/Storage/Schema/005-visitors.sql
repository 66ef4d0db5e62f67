create table visitors (
    hash text primary key,
    expires integer not null
) without rowid;
