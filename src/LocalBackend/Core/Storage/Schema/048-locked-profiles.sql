-- Others see neither the works nor the comments of a player who is locked, until the lock ends.
create view locked_profiles as
select profile_id as id from sanctions where type like 'lock%' and until > now();

drop view hidden_creations;
create view hidden_creations as
select creations.id from creations join closed_profiles on closed_profiles.id = owner where type <> 'avatar'
union all
select creations.id from creations join locked_profiles on locked_profiles.id = owner where type <> 'avatar'
union all
select creations.id from creations join withdrawn_profiles on withdrawn_profiles.id = owner where type not in ('avatar', 'MyHome')
union all
select creation_id from appearances join creations on creations.id = creation_id join blocks on blocker = owner and blocked = profile_id
union all
select creation_id from appearances join creations on creations.id = creation_id join blocks on blocker = profile_id and blocked = owner;
