-- how many questions of the quiz a player has answered, and how many of them rightly
create table quiz_answers (
    profile_id text primary key references profiles on delete cascade,
    correct integer not null,
    answers integer not null
) without rowid;
