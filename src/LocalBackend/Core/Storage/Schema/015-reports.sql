create table player_reports (
    id integer primary key,
    reporter text not null references profiles on delete cascade,
    reported text not null references profiles on delete cascade,
    -- Empty for a report of the player himself. The title is a copy, since its author may delete the creation.
    content_id text not null,
    content_title text not null,
    reason text not null,
    explanation text not null,
    created integer not null
);

create index player_reports_of_reporter on player_reports (reporter, created);
