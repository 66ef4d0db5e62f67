-- The players who belong to the town; those of each country speak its language.
create table residents (
    profile_id text primary key references profiles on delete cascade,
    culture text not null,
    name text not null,
    level integer not null
) without rowid;

-- which creations of the seed are already shown there
create table resident_works (
    culture text not null,
    work text not null,
    primary key (culture, work)
) without rowid;
