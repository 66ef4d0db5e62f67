-- How many others love a creation, so that lists need not count them.
alter table creations add column hearts integer not null default 0;
update creations set hearts = (select count(*) from reactions where creation_id = creations.id and profile_id <> owner);

create trigger count_heart after insert on reactions begin
    update creations set hearts = (select count(*) from reactions where creation_id = new.creation_id and profile_id <> owner) where id = new.creation_id;
end;

create trigger count_heart_taken_back after delete on reactions begin
    update creations set hearts = (select count(*) from reactions where creation_id = old.creation_id and profile_id <> owner) where id = old.creation_id;
end;

drop index creations_of_owner;
create index creations_of_owner on creations (owner, type, place);
create index creations_by_type on creations (type, place);
create index creations_by_hearts on creations (type, hearts, place);
create index reactions_of_profile on reactions (profile_id, given);
