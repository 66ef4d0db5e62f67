using LocalBackend.Core;

namespace LocalBackend.Account;

/// <summary>
/// Long-lived tokens, of which only hashes are kept. One stays valid when it is used: clients renew from several calls
/// at once and remember it in their list of players.
/// </summary>
internal static class RefreshTokens
{
    private static readonly TimeSpan Freshness = TimeSpan.FromMinutes(5);

    public static string Issue(Transaction db, string loginId, string profileId, DateTimeOffset now, DateTimeOffset expires)
    {
        var token = RandomToken.Create();
        db.Execute($"insert into refresh_tokens values ({RandomToken.Hash(token)}, {loginId}, {profileId}, {expires}, {now})");
        return token;
    }

    public static (string LoginId, string ProfileId)? Find(Transaction db, string token, DateTimeOffset now) => db.First<(string, string)?>(
        $"select login_id, profile_id from refresh_tokens where hash = {RandomToken.Hash(token)} and expires > {now}",
        row => (row.GetString(0), row.GetString(1)));

    public static void Renew(Transaction db, string token, string profileId, DateTimeOffset expires) =>
        db.Execute($"update refresh_tokens set profile_id = {profileId}, expires = {expires} where hash = {RandomToken.Hash(token)}");

    /// <summary>Access tokens name it, and hold no longer than it does.</summary>
    public static string SessionOf(string token) => RandomToken.Hash(token);

    public static bool IsOpen(Transaction db, string session) => db.Number($"select count(*) from refresh_tokens where hash = {session}") == 1;

    /// <summary>Whether a password has just opened the session. Whoever finds a game open does not know it.</summary>
    public static bool IsFresh(Transaction db, string session, DateTimeOffset now) =>
        db.Number($"select count(*) from refresh_tokens where hash = {session} and opened > {now - Freshness}") == 1;

    public static void RevokeOthers(Transaction db, string loginId, string session) =>
        db.Execute($"delete from refresh_tokens where login_id = {loginId} and hash <> {session}");

    public static void Revoke(Transaction db, string loginId) => db.Execute($"delete from refresh_tokens where login_id = {loginId}");
}
