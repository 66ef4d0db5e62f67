-- Players keep what they have of the season in which they were last here; later ones turn the rest into coins when they begin.
insert or ignore into period_rewards
select profile_id, 'season begun', cast(strftime('%s', max(time) / 1000, 'unixepoch', 'start of month') as integer) * 1000, 1 from game_logins group by profile_id;
