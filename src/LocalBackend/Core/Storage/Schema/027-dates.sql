-- A clock can be set back and forth, so what was had on one date is kept beside what was had on another.
create table dated_rewards (
    profile_id text not null references profiles on delete cascade,
    reward_id text not null,
    period integer not null,
    count integer not null,
    primary key (profile_id, reward_id, period)
) without rowid;
insert into dated_rewards select profile_id, reward_id, period, count from period_rewards;
drop table period_rewards;
alter table dated_rewards rename to period_rewards;

-- "day" is negative for quests that last a month
create table dated_quests (
    profile_id text not null references profiles on delete cascade,
    quest_id text not null,
    day integer not null,
    place integer not null,
    state text not null,
    progress integer not null,
    primary key (profile_id, day, quest_id)
) without rowid;
insert into dated_quests select profile_id, quest_id, day, place, state, progress from quests;
drop table quests;
alter table dated_quests rename to quests;
