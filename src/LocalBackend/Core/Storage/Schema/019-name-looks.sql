-- what a name looks like, so that nobody can bear one that others take for his
alter table logins add column look text not null default '';
update logins set look = look_of(login_name);
create index logins_by_look on logins (look);
