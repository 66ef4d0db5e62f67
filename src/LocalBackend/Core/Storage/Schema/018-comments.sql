create table comments (
    id integer primary key,
    comment_id text not null unique,
    -- UGC or NEWS, and the id of the creation or the news item
    entity_type text not null,
    thread_id text not null,
    author text not null references profiles on delete cascade,
    text text not null,
    created integer not null,
    -- Keeps its place in the thread, without its text.
    deleted integer not null default 0
);

create index comments_of_thread on comments (entity_type, thread_id, id);
create index comments_of_author on comments (author);

create trigger comments_of_deleted_creation after delete on creations begin
    delete from comments where entity_type = 'UGC' and thread_id = old.id;
end;

create table comment_reactions (
    comment_id text not null references comments (comment_id) on delete cascade,
    profile_id text not null references profiles on delete cascade,
    type text not null,
    primary key (comment_id, profile_id)
) without rowid;
