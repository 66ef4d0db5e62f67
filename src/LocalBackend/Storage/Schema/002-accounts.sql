create table logins (
    id text primary key,
    -- region, a bar and the name: two regions may have players of one name
    login_name text not null unique collate nocase,
    password_hash text not null,
    is_guest integer not null,
    created integer not null,
    -- access tokens of an older stamp are refused
    token_stamp integer not null default 0,
    failed_attempts integer not null default 0,
    locked_until integer not null default 0
) without rowid;

create table profiles (
    id text primary key,
    login_id text not null references logins on delete cascade,
    name text not null,
    culture text not null,
    created integer not null
) without rowid;

create index profiles_of_login on profiles (login_id);

create table refresh_tokens (
    hash text primary key,
    login_id text not null references logins on delete cascade,
    expires integer not null
) without rowid;
