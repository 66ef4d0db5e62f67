-- Whoever had ended the story of the Night Knitter before there was a badge for it gets it now.
insert or ignore into achievements (profile_id, id, achieved)
select profile_id, 'Season_NightKnitter', cast(strftime('%s', 'now') as integer) * 1000 from known_stories where quest_id = 'knitter_square';
