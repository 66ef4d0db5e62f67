-- The latest lover of a creation is named first.
alter table reactions add column given integer not null default 0;
