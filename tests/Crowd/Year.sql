-- What players leave behind in a year. @now and @evening are milliseconds, @works says how many each player has made, and @padding how many bytes
-- their pictures have too much; without it, works have no files to speak of.

create temp table players as select id from profiles where id not in (select profile_id from residents);
create temp table people as select id from profiles;

create temp table evenings as
with recursive past (number) as (select 1 union all select number + 1 from past where number < @evenings)
select number, @now / @evening - number as day, @now - number * @evening as time from past;

create temp table months as
select cast(strftime('%s', day * 86400, 'unixepoch', 'start of month') as integer) * 1000 as start, count(*) as days from evenings group by 1;

-- works, statuses and homes
create temp table works as
with recursive numbers (number) as (select 1 union all select number + 1 from numbers where number < @works)
select lower(hex(randomblob(16))) as id, players.id as owner, @now - number * @evenings * @evening / @works as time,
    case number % 3 when 0 then 'Looks' when 1 then 'ArtBooks' else 'Movies' end as type
from players, numbers;

insert into works select lower(hex(randomblob(16))), players.id, time, 'WAYD' from players, evenings where number % 2 = 1;
insert into works select lower(hex(randomblob(16))), players.id, @now - @evening, 'MyHome' from players;

create temp table models as
select type, max(id) as id from creations where owner in (select profile_id from residents) group by type;

insert into creations (id, owner, type, title, privacy_status, participants, default_snapshot_type, added, edited, place, published)
select id, owner, type, 'One evening', 'Public', owner, 'snapshot', time, time, (select max(place) from creations) + row_number() over (order by time), time from works;

insert into publications select id, owner, type, time from works;

insert into resources
select lower(hex(randomblob(16))), works.id, position, resources.type, extension, iif(extension = '', data, cast(data || zeroblob(@padding) as blob))
from works join models using (type) join resources on creation_id = models.id where @padding is not null
union all
select lower(hex(randomblob(16))), id, 0, 'snapshot', 'png', x'00' from works where @padding is null;

update creations set bytes = (select sum(length(data)) from resources where creation_id = creations.id) where id in (select id from works);

-- Friends play in the movies.
insert or ignore into appearances
select works.id, people.id from works join people on people.rowid = works.rowid * 5 % (select count(*) from people) + 1 where type = 'Movies' and people.id <> owner;

update attributes set additional_data = json_set(additional_data,
    '$.WAYD', (select id from works where owner = profile_id and type = 'WAYD' order by time desc limit 1),
    '$.DefaultMyHome', (select id from works where owner = profile_id and type = 'MyHome'))
where profile_id in (select id from players);

-- Three others love each work, except those of the last two evenings, and one writes something below it.
insert into reactions
select works.id, people.id, 'loveit', time from works join people
    on people.rowid in (works.rowid % (select count(*) from people) + 1, works.rowid * 7 % (select count(*) from people) + 1, works.rowid * 11 % (select count(*) from people) + 1)
where people.id <> owner and time < @now - 2 * @evening;

insert into views select creation_id, profile_id from reactions where creation_id in (select id from works);

insert into comments (comment_id, entity_type, thread_id, author, text, created)
select lower(hex(randomblob(16))), 'UGC', creation_id, max(profile_id), 'I like the colours!', given from reactions
where creation_id in (select id from works) group by creation_id;

insert or ignore into earnings
select profile_id, 'Reaction to content', creation_id, 1 from reactions where profile_id in (select id from players)
union all
select players.id, reward.value, 'day ' || day, 5 from players, evenings, json_each('["GivingGift", "MiniGame", "LoveReceived", "PetPetReward", "Reaction to content"]') as reward;

-- The town's own players say yes to everybody.
create temp table neighbours as
select players.id as player, residents.profile_id as resident from players join profiles using (id) join residents on residents.culture = profiles.culture;

insert or ignore into friendships
select player, resident, @now - @evenings * @evening from neighbours union all select resident, player, @now - @evenings * @evening from neighbours;

-- Each evening everybody writes ten lines to another friend. Yesterday's are still unread.
insert into conversations
select lower(hex(randomblob(16))), one.id, other.id, @now - @evenings * @evening from players as one join players as other on one.id < other.id;

insert into messages (conversation_id, author, text, sent, is_read)
with recursive lines (line) as (select 1 union all select line + 1 from lines where line < 10)
select conversations.id, writer.id, '{"Written":"See you in the plaza!","Shown":"See you in the plaza!","Words":[],"Risk":0}', time + line * 60000, number > 1
from evenings join players as writer join players as reader on reader.rowid = (writer.rowid + number) % (select count(*) from players) + 1
join conversations on one = min(writer.id, reader.id) and other = max(writer.id, reader.id) join lines
order by time, line;

-- goals and rewards
insert or ignore into quests
select players.id, goal.value ->> 'id', day, 0, 'Awarded', goal.value ->> 'target' from players, evenings, json_each(@quests, '$.StaticDailyQuest') as goal
union all
select players.id, goal.value ->> 'id', day, 1 + goal.key / 8, 'Awarded', goal.value ->> 'target' from players, evenings, json_each(@quests, '$.RandomDailyQuest[0].parts') as goal
where goal.key % 8 = day % 8;

-- They have followed each story to its end and have its badge. Days of a story's tasks count months, below zero.
create temp table stories as
select task.value ->> 'id' as id, task.value ->> 'achievement' as badge, start, -strftime('%Y', start / 1000, 'unixepoch') * 12 - strftime('%m', start / 1000, 'unixepoch') as month
from months, json_each(@seasons) as season, json_tree(season.value, '$.quests') as task
where task.type = 'object' and start < (select max(start) from months)
    and exists (select 1 from json_each(season.value, '$.months') where value = cast(strftime('%m', start / 1000, 'unixepoch') as integer));

insert or ignore into quests select players.id, stories.id, month, 0, 'Awarded', 1 from players, stories;
insert or ignore into known_stories select players.id, stories.id, max(month) from players, stories group by players.id, stories.id;
insert or ignore into achievements select players.id, badge, start, 1 from players, stories where badge is not null order by start;

insert or ignore into period_rewards
select players.id, reward.value, day * @evening, 1 from players, evenings,
    json_each('["calendar today", "daily_gift_collects", "daily_pickup", "beach_shell", "visited by residents"]') as reward
union all
select players.id, 'calendar days', start, days from players, months
union all
select players.id, reward.value, start, 1 from players, months, json_each('["season begun", "pompoms_found"]') as reward
union all
select players.id, (@calendar ->> 'id') || '_day_' || (goal.value ->> 'day'), start, 1 from players, months, json_each(@calendar, '$.goals') as goal
where days >= goal.value ->> 'day';

insert or ignore into daily_fame select players.id, day, 300 from players, evenings;

-- They were last here yesterday.
update game_logins set time = @now - @evening where profile_id in (select id from players);
