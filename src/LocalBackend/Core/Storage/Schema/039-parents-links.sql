-- Parents may have several links, as each mail to the same address brings one and the former ones stay valid.
create table links (
    hash text primary key,
    login_id text not null references logins on delete cascade,
    kind text not null,
    address text not null,
    expires integer not null
) without rowid;
insert into links select hash, login_id, kind, address, expires from mail_links;
drop table mail_links;
alter table links rename to mail_links;

create index mail_links_of_login on mail_links (login_id, kind);
