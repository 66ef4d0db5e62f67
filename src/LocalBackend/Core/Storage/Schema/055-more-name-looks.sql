-- more letters count as looking alike
update logins set look = look_of(login_name);
