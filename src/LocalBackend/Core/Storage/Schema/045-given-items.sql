-- which items, separated by spaces, a player got for a reward in the period when he last had it; none if he had them already and got coins
create table given_items (
    profile_id text not null references profiles on delete cascade,
    reward_id text not null,
    period integer not null,
    items text not null,
    primary key (profile_id, reward_id)
) without rowid;
