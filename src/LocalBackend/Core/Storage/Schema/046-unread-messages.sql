-- Only new messages are counted, however much two players have written to each other.
create index unread_messages on messages (conversation_id, author) where not is_read;
