-- what players were paid for, where the same deed pays once or only so often in a day; days count from 1970
create table earnings (
    profile_id text not null references profiles on delete cascade,
    reward_id text not null,
    occasion text not null,
    count integer not null,
    primary key (profile_id, reward_id, occasion)
) without rowid;

create table daily_fame (
    profile_id text not null references profiles on delete cascade,
    day integer not null,
    points integer not null,
    primary key (profile_id, day)
) without rowid;
