-- The status and the home that a player shows now. So no query for others reads his settings, which may be long or no JSON at all.
alter table attributes add column status text;
alter table attributes add column home text;
update attributes set status = additional_data ->> 'WAYD', home = additional_data ->> 'DefaultMyHome' where json_valid(additional_data);
create index current_statuses on attributes (status) where status is not null;

create trigger note_current_works after insert on attributes begin
    update attributes set status = new.additional_data ->> 'WAYD', home = new.additional_data ->> 'DefaultMyHome'
    where profile_id = new.profile_id and game_id = new.game_id;
end;

create trigger note_changed_works after update of additional_data on attributes begin
    update attributes set status = new.additional_data ->> 'WAYD', home = new.additional_data ->> 'DefaultMyHome'
    where profile_id = new.profile_id and game_id = new.game_id;
end;
