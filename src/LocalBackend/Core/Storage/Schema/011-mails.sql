-- only an address that its owner has confirmed
alter table logins add column email text;

-- when the player deleted the login; those deleted before this column get their whole grace period
alter table logins add column deleted integer;
update logins set deleted = unixepoch() * 1000 where state = 'DeactivatedWithGracePeriod';

-- a login has one link of each kind, so a newer mail voids the older
create table mail_links (
    login_id text not null references logins on delete cascade,
    kind text not null,
    hash text not null unique,
    address text not null,
    expires integer not null,
    primary key (login_id, kind)
) without rowid;
