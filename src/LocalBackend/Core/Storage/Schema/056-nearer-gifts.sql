-- The last gifts of each season's track cost less than before, and their goals are named after what they cost.
update quests set quest_id = replace(quest_id, '_goal_90', '_goal_80'), progress = min(progress, 80) where quest_id like '%_goal_90';
update quests set quest_id = replace(quest_id, '_goal_130', '_goal_110'), progress = min(progress, 110) where quest_id like '%_goal_130';
update quests set quest_id = replace(quest_id, '_goal_170', '_goal_140'), progress = min(progress, 140) where quest_id like '%_goal_170';
update quests set quest_id = replace(quest_id, '_goal_210', '_goal_170'), progress = min(progress, 170) where quest_id like '%_goal_210';
update given_items set reward_id = replace(reward_id, '_goal_90', '_goal_80') where reward_id like '%_goal_90';
update given_items set reward_id = replace(reward_id, '_goal_130', '_goal_110') where reward_id like '%_goal_130';
update given_items set reward_id = replace(reward_id, '_goal_170', '_goal_140') where reward_id like '%_goal_170';
update given_items set reward_id = replace(reward_id, '_goal_210', '_goal_170') where reward_id like '%_goal_210';
