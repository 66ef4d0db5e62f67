-- When a password opened the session.
alter table refresh_tokens add column opened integer not null default 0;
