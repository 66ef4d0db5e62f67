-- best friends and sweethearts; a row is a request of its sender until the receiver has agreed
create table friend_labels (
    id text primary key,
    sender text not null,
    receiver text not null,
    label text not null,
    is_agreed integer not null,
    created integer not null,
    foreign key (sender, receiver) references friendships on delete cascade
);

create index friend_labels_of_sender on friend_labels (sender, receiver);
create index friend_labels_of_receiver on friend_labels (receiver);
