-- who was away while friends commented on what he has made, and hears of it when he comes back: of each friend the newest comment
create table untold_comments (
    profile_id text not null,
    author text not null,
    comment_id text not null references comments (comment_id) on delete cascade,
    primary key (profile_id, author),
    foreign key (profile_id, author) references friendships on delete cascade
) without rowid;
