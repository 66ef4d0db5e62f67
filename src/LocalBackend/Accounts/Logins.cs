using LocalBackend.Storage;

namespace LocalBackend.Accounts;

internal static class Logins
{
    /// <summary>The player whom an access token names, or none when it has run out or was called in.</summary>
    public static Player? TokenHolder(Transaction db, TokenSigner tokens, string token) =>
        tokens.Read(token, out var stamp) is { } player && HoldsStamp(db, player.LoginId, stamp) ? player : null;

    private static bool HoldsStamp(Transaction db, string loginId, long stamp) =>
        db.Number($"select count(*) from logins where id = {loginId} and token_stamp = {stamp}") == 1;

    public static void ExpireTokens(Transaction db, string profileId) =>
        db.Execute($"update logins set token_stamp = token_stamp + 1 where id = (select login_id from profiles where id = {profileId})");
}
