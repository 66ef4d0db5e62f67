create table balances (
    profile_id text not null references profiles on delete cascade,
    currency text not null,
    amount integer not null check (amount >= 0),
    primary key (profile_id, currency)
) without rowid;

create table inventory (
    id text primary key,
    profile_id text not null references profiles on delete cascade,
    item_id text not null,
    -- only consumables are counted
    count integer,
    added integer not null,
    additional_data text not null
);

create index inventory_of_profile on inventory (profile_id, item_id);
