create table creations (
    id text primary key,
    owner text not null references profiles on delete cascade,
    type text not null,
    title text,
    privacy_status text not null,
    participants text not null,
    default_snapshot_type text,
    added integer not null,
    edited integer not null
);

create index creations_of_owner on creations (owner, type);

create table resources (
    id text primary key,
    creation_id text not null references creations on delete cascade,
    position integer not null,
    type text not null,
    extension text not null,
    data blob not null
);

create index resources_of_creation on resources (creation_id, position);
