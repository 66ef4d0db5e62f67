create table redeemed_codes (
    profile_id text not null references profiles on delete cascade,
    code text not null,
    primary key (profile_id, code)
) without rowid;
