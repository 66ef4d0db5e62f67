-- Nobody loves his own comments any more.
delete from comment_reactions where profile_id = (select author from comments where comments.comment_id = comment_reactions.comment_id);
