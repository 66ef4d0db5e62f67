-- where it stands in the lists of its owner, who finds first what he has changed last
alter table creations add column own_place integer not null default 0;
update creations set own_place = changes.place
from (select id, row_number() over (order by edited, place) as place from creations) as changes where changes.id = creations.id;
create index creations_of_owner_by_change on creations (owner, type, own_place);
