-- Nobody loves his own work any more.
delete from reactions where profile_id = (select owner from creations where id = creation_id);
delete from comment_reactions where profile_id = (select author from comments where comments.comment_id = comment_reactions.comment_id);
