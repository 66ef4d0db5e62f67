-- The players whom a creation shows beside its maker; those whom he was allowed to show when they came in.
create table appearances (
    creation_id text not null references creations on delete cascade,
    profile_id text not null references profiles on delete cascade,
    primary key (creation_id, profile_id)
) without rowid;

create index appearances_of_profile on appearances (profile_id);

insert into appearances
select distinct creations.id, profiles.id from creations join profiles on ',' || participants || ',' like '%,' || profiles.id || ',%' where profiles.id <> owner;

-- those of accounts that can still be taken back
create view closed_profiles as
select profiles.id from profiles join logins on logins.id = login_id where state <> 'Active';

-- what only its owner sees, whatever he has chosen
create view hidden_creations as
select creations.id from creations join closed_profiles on closed_profiles.id = owner where type <> 'avatar'
union all
select creation_id from appearances join creations on creations.id = creation_id join blocks on blocker = owner and blocked = profile_id
union all
select creation_id from appearances join creations on creations.id = creation_id join blocks on blocker = profile_id and blocked = owner;
