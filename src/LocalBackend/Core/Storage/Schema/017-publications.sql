-- What players have shown to others, for the daily limits: deleting a creation does not give its place back.
create table publications (
    creation_id text primary key,
    profile_id text not null references profiles on delete cascade,
    type text not null,
    published integer not null
) without rowid;

create index publications_of_profile on publications (profile_id, type, published);

-- where it stands in lists, the highest first
alter table creations add column place integer not null default 0;
-- when others could see it for the first time
alter table creations add column published integer;
-- of a movie, in seconds
alter table creations add column duration integer not null default 0;
-- for a home whose owner may not write to others
alter table creations add column hides_title integer not null default 0;

update creations set place = rowid, published = case when privacy_status <> 'Private' then added end;
insert into publications select id, owner, type, published from creations where published is not null;
create unique index creations_by_place on creations (place);
