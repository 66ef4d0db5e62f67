-- What is removed by its date or together with its owner is found without reading the whole table.
create index refresh_tokens_of_login on refresh_tokens (login_id, expires);
create index refresh_tokens_of_profile on refresh_tokens (profile_id);
create index visitors_by_end on visitors (expires);
create index orders_by_date on orders (created);
create index gift_codes_of_order on gift_codes (order_id);
create index subscriptions_of_order on subscriptions (order_id);
create index payment_codes_of_profile on payment_codes (profile_id);
create index friendships_of_friend on friendships (friend_id);
create index greetings_to on greetings (receiver);
create index player_reports_of_reported on player_reports (reported);
create index views_of_profile on views (profile_id);
create index reservations_of_profile on reservations (profile_id);
create index comment_reactions_of_profile on comment_reactions (profile_id);
create index competition_entries_of_profile on competition_entries (profile_id);
create index untold_comments_of_comment on untold_comments (comment_id);
