-- Whether the player, if online, was told when the sanction began. Whoever comes later asks for it.
alter table sanctions add column told integer not null default 0;
