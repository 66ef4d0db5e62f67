-- From which machines a login was opened with its password, as hashes of their ids.
create table known_machines (
    login_id text not null references logins on delete cascade,
    machine text not null,
    used integer not null,
    primary key (login_id, machine)
) without rowid;
