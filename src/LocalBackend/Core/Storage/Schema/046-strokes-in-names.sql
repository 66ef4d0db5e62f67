-- a stroke through a letter can be left out, too, as in "Lukasz" for "Łukasz"
update logins set spelled = spelled(login_name);
