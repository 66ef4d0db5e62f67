-- the name in small letters and without accents, by which its player is found however he writes it
alter table logins add column spelled text not null default '';
update logins set spelled = spelled(login_name);
create index logins_by_spelling on logins (spelled);
