-- The quests of seasons that a player has finished, with the month in which he first did. The quests themselves begin anew when their season comes back.
create table known_stories (
    profile_id text not null references profiles on delete cascade,
    quest_id text not null,
    month integer not null,
    primary key (profile_id, quest_id)
) without rowid;

-- Months count below zero, so the highest is the first.
insert into known_stories select profile_id, quest_id, max(day) from quests where day < 0 and state = 'Awarded' group by profile_id, quest_id;
