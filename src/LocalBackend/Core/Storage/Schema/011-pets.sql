-- how often a player has petted a pet on the day when he last did; days count from 1970
create table pettings (
    profile_id text primary key references profiles on delete cascade,
    day integer not null,
    count integer not null
) without rowid;
