-- Made by the sender's program for each message and gift, so that a repeated request does nothing again.
alter table messages add column sending_id text;
alter table gifts add column sending_id text;

create unique index messages_by_sending_id on messages (conversation_id, author, sending_id);
create unique index gifts_by_sending_id on gifts (giver_id, sending_id);
