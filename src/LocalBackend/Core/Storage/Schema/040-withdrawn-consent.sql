-- Others do not see what a child has shown after a parent has taken the yes back, or after the child has taken its deleted account back, until the next yes.
alter table legal_answers add column is_withdrawn integer not null default 0;

create view withdrawn_profiles as
select profiles.id from profiles join legal_answers on legal_answers.login_id = profiles.login_id where is_withdrawn;

drop view hidden_creations;
create view hidden_creations as
select creations.id from creations join closed_profiles on closed_profiles.id = owner where type <> 'avatar'
union all
select creations.id from creations join withdrawn_profiles on withdrawn_profiles.id = owner where type not in ('avatar', 'MyHome')
union all
select creation_id from appearances join creations on creations.id = creation_id join blocks on blocker = owner and blocked = profile_id
union all
select creation_id from appearances join creations on creations.id = creation_id join blocks on blocker = profile_id and blocked = owner;

-- what parents have said while their child was away; it hears of it when it comes back
create table untold_answers (
    profile_id text primary key references profiles on delete cascade,
    answer text not null
) without rowid;
