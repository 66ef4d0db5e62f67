-- Wrong passwords by login and by who sent them; an empty sender counts for all.
create table failed_sign_ins (
    login_id text not null references logins on delete cascade,
    sender text not null,
    count integer not null,
    closed_until integer not null,
    primary key (login_id, sender)
) without rowid;

alter table logins drop column failed_attempts;
alter table logins drop column closed_until;
