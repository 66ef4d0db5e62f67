-- questions and themes that mini-games have used since they last began anew
create table drawn_cards (card text primary key) without rowid;
