-- questions and themes that mini-games have used, in the order of their last use
alter table drawn_cards rename to unordered_cards;
create table drawn_cards (number integer primary key, card text not null unique);
insert into drawn_cards (card) select card from unordered_cards;
drop table unordered_cards;
