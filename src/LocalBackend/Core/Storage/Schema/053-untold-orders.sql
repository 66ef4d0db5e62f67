-- how often its buyer has got what was ordered since he has last heard of it
alter table orders add column untold integer not null default 0;
update orders set untold = (select untold from subscriptions where order_id = orders.id) where id in (select order_id from subscriptions);
alter table subscriptions drop column untold;
