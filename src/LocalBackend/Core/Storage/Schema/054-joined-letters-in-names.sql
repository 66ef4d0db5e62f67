-- letters that a foreign keyboard lacks can be written as two, as in "Kaethe" for "Kæthe"
update logins set spelled = spelled(login_name);
