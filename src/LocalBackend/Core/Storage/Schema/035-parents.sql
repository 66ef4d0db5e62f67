-- Who has accepted the terms alone may have named a parent who never agreed; that address must not open the account.
update legal_answers set parent_email = null where accepted_terms = 1;
