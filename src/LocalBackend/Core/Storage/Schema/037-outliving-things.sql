-- What a player has had outlives his account while works of others show him, so that their owners can go on changing these works.
create table ever_owned (
    entry_id text primary key,
    profile_id text not null,
    item_id text not null
) without rowid;
insert into ever_owned select entry_id, profile_id, item_id from once_owned;
drop trigger note_owned;
drop table once_owned;
alter table ever_owned rename to once_owned;

create index once_owned_of_profile on once_owned (profile_id, item_id);

create trigger note_owned after insert on inventory
begin
    insert or ignore into once_owned values (new.id, new.profile_id, new.item_id);
end;

create trigger forget_owned before delete on profiles when not exists (select 1 from appearances where profile_id = old.id)
begin
    delete from once_owned where profile_id = old.id;
end;
