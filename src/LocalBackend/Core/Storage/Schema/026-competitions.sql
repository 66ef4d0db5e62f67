-- What players have entered; residents take part without a row.
create table competition_entries (
    competition_id text not null,
    creation_id text not null unique references creations on delete cascade,
    profile_id text not null references profiles on delete cascade,
    entered integer not null,
    primary key (competition_id, profile_id)
) without rowid;

-- Written once, when the winners are chosen; a competition without entries has none but is decided as well.
create table competition_decisions (
    competition_id text primary key
) without rowid;

create table competition_placements (
    competition_id text not null references competition_decisions,
    place integer not null,
    creation_id text not null,
    profile_id text not null,
    decided integer not null,
    primary key (competition_id, place)
) without rowid;
