-- who was away while a friend said yes, and hears of it when he comes back
create table granted_wishes (
    profile_id text not null,
    friend_id text not null,
    label text not null,
    primary key (profile_id, friend_id, label),
    foreign key (profile_id, friend_id) references friendships on delete cascade
);
