-- every entry that an inventory has ever had: a creation may go on showing what its owner has given away or used up
create table once_owned (
    entry_id text primary key,
    profile_id text not null references profiles on delete cascade,
    item_id text not null
) without rowid;

create index once_owned_of_profile on once_owned (profile_id, item_id);

insert into once_owned select id, profile_id, item_id from inventory;

create trigger note_owned after insert on inventory
begin
    insert or ignore into once_owned values (new.id, new.profile_id, new.item_id);
end;
