-- players who have not heard yet that a damaged state was replaced by a copy, and when that copy was made
create table untold_recoveries (
    profile_id text primary key references profiles on delete cascade,
    copied integer not null
) without rowid;
