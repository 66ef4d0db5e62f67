-- how often a subscription was renewed since its owner has last heard of it
alter table subscriptions add column untold integer not null default 0;
