-- Of all files together, so that nobody has to add them up at each upload.
alter table creations add column bytes integer not null default 0;
update creations set bytes = (select coalesce(sum(length(data)), 0) from resources where creation_id = creations.id);
