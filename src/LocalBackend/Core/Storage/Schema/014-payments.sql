create table orders (
    id text primary key,
    -- of what opens its page, or ties a store's receipt to it
    key_hash text unique,
    -- none for a gift
    profile_id text references profiles on delete cascade,
    is_web integer not null,
    -- price and contents as they were when the buyer saw them
    offer text not null,
    gender integer not null,
    created integer not null,
    paid integer
) without rowid;

create index orders_of_profile on orders (profile_id);

create table payment_codes (
    hash text primary key,
    profile_id text not null references profiles on delete cascade,
    purpose text not null,
    expires integer not null
) without rowid;

create table subscriptions (
    profile_id text primary key references profiles on delete cascade,
    order_id text not null references orders on delete cascade,
    renews integer not null
) without rowid;

create table gift_codes (
    hash text primary key,
    order_id text not null references orders,
    redeemed integer
) without rowid;
