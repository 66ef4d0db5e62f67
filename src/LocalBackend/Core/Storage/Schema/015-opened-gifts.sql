-- the giver's entry that became the gift
alter table gifts add column given_inventory_id text;
alter table gifts add column opened integer;

create index gifts_of_giver on gifts (giver_id, given);
