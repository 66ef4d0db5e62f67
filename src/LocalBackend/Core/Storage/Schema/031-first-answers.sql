-- What calls that carry a key were answered, for clients that did not hear it. Only the key opens an answer.
create table first_answers (
    id blob not null primary key,
    sender text not null,
    sent integer not null,
    answer blob not null
) without rowid;

create index first_answers_by_sender on first_answers (sender, sent);
create index first_answers_by_date on first_answers (sent);
