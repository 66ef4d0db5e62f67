-- the last greeting of each kind; that of a free kind has its sender as the receiver
create table greetings (
    sender text not null references profiles on delete cascade,
    type text not null,
    receiver text not null references profiles on delete cascade,
    sent integer not null,
    primary key (sender, type, receiver)
) without rowid;
