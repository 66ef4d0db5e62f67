create table gifts (
    id text primary key,
    giver_id text references profiles on delete set null,
    receiver_id text not null references profiles on delete cascade,
    item_id text not null,
    -- what the giver's inventory kept of his copy
    item_data text not null,
    message text,
    additional_data text,
    given integer not null,
    -- the receiver's entry, once he has opened it
    inventory_id text
);

create index gifts_of_receiver on gifts (receiver_id, given);
