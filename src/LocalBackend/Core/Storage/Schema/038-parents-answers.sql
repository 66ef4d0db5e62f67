-- parent_email is only the address that is being asked. This one is that of the parent who last said yes, and good for a new password.
alter table legal_answers add column parent_who_agreed text;
update legal_answers set parent_who_agreed = parent_email, parent_email = null where accepted_terms <> 0;

-- the end of the last link with which the parents can answer
alter table legal_answers add column parents_asked_until integer;
update legal_answers set parents_asked_until = (select expires from mail_links where mail_links.login_id = legal_answers.login_id and kind = 'ParentalConsent')
where parent_email is not null;

-- when a parent last said no
alter table legal_answers add column parents_refused integer;
