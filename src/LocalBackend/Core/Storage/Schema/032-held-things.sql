-- What each player carries, from room to room and from one evening to the next.
create table held_things (
    profile_id text primary key references profiles on delete cascade,
    inventory_id text not null references inventory on delete cascade
) without rowid;

create index held_things_by_entry on held_things (inventory_id);
