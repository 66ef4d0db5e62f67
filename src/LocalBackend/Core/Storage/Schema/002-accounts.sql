create table logins (
    id text primary key,
    -- region, a bar and the name: two regions may have players of one name
    login_name text not null unique collate nocase,
    password_hash text not null,
    is_guest integer not null,
    created integer not null,
    -- 'Active', or why nobody may sign in with it any more
    state text not null default 'Active',
    -- access tokens of an older stamp are refused
    token_stamp integer not null default 0,
    failed_attempts integer not null default 0,
    closed_until integer not null default 0
) without rowid;

create table profiles (
    id text primary key,
    login_id text not null references logins on delete cascade,
    name text not null,
    culture text not null,
    created integer not null,
    changed integer not null
) without rowid;

create index profiles_of_login on profiles (login_id);

create table refresh_tokens (
    hash text primary key,
    login_id text not null references logins on delete cascade,
    profile_id text not null references profiles on delete cascade,
    expires integer not null
) without rowid;

create table game_logins (
    profile_id text not null references profiles on delete cascade,
    game_id text not null,
    time integer not null,
    primary key (profile_id, game_id)
) without rowid;

-- what a player has answered on the way to a full account
create table legal_answers (
    login_id text primary key references logins on delete cascade,
    year_of_birth integer,
    month_of_birth integer,
    parent_email text,
    accepted_terms integer not null default 0
) without rowid;

create table sanctions (
    profile_id text primary key references profiles on delete cascade,
    type text not null,
    until integer not null,
    processed integer not null default 0
) without rowid;

create table memberships (
    profile_id text primary key references profiles on delete cascade,
    expires integer not null
) without rowid;

create table attributes (
    profile_id text not null references profiles on delete cascade,
    game_id text not null,
    avatar_id text not null,
    additional_data text not null,
    primary key (profile_id, game_id)
) without rowid;

create table experience (
    profile_id text primary key references profiles on delete cascade,
    points integer not null
) without rowid;
