using LocalBackend.Storage;

namespace LocalBackend.Accounts;

internal static class Logins
{
    public static bool HoldsStamp(Transaction db, string loginId, long stamp) =>
        db.Number($"select count(*) from logins where id = {loginId} and token_stamp = {stamp}") == 1;

    public static void ExpireTokens(Transaction db, string profileId) =>
        db.Execute($"update logins set token_stamp = token_stamp + 1 where id = (select login_id from profiles where id = {profileId})");
}
