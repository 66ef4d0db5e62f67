-- how far players have got in their quests; "day" is 0 for those that last, "place" is that of a random goal among those of its day
create table quests (
    profile_id text not null references profiles on delete cascade,
    quest_id text not null,
    day integer not null,
    place integer not null,
    state text not null,
    progress integer not null,
    primary key (profile_id, quest_id)
) without rowid;

-- what has counted for a quest that asks for different things each time
create table quest_steps (
    profile_id text not null references profiles on delete cascade,
    quest_id text not null,
    day integer not null,
    occasion text not null,
    primary key (profile_id, quest_id, day, occasion)
) without rowid;
