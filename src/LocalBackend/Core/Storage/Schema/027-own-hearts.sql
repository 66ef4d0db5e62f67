-- Nobody loves his own work any more, under whichever of his profiles.
delete from reactions where exists (
    select 1 from creations join profiles maker on maker.id = owner join profiles lover on lover.id = reactions.profile_id
    where creations.id = creation_id and maker.login_id = lover.login_id);

delete from comment_reactions where exists (
    select 1 from comments join profiles writer on writer.id = author join profiles lover on lover.id = comment_reactions.profile_id
    where comments.comment_id = comment_reactions.comment_id and writer.login_id = lover.login_id);
