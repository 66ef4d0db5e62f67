using LocalBackend.Core;

namespace LocalBackend.Account;

/// <summary>
/// Long-lived tokens that keep players signed in; only their hashes are stored. A token stays valid after use, because clients store it
/// in their list of players and may use it in several requests at once.
/// </summary>
internal static class RefreshTokens
{
    private const int MostSessions = 20;

    private static readonly TimeSpan Freshness = TimeSpan.FromMinutes(5);

    /// <summary>Opens a session. Of many sessions of a login, only the most recently used go on.</summary>
    public static string Issue(Transaction db, string loginId, string profileId, DateTimeOffset now, DateTimeOffset expires)
    {
        var token = RandomToken.Create();
        db.Execute($"insert into refresh_tokens values ({RandomToken.Hash(token)}, {loginId}, {profileId}, {expires}, {now})");
        db.Execute($"""
            delete from refresh_tokens where login_id = {loginId} and (expires <= {now}
                or hash not in (select hash from refresh_tokens where login_id = {loginId} order by expires desc limit {MostSessions}))
            """);
        return token;
    }

    public static (string LoginId, string ProfileId)? Find(Transaction db, string token, DateTimeOffset now) => db.First<(string, string)?>(
        $"select login_id, profile_id from refresh_tokens where hash = {RandomToken.Hash(token)} and expires > {now}",
        row => (row.GetString(0), row.GetString(1)));

    public static void Renew(Transaction db, string token, string profileId, DateTimeOffset expires) =>
        db.Execute($"update refresh_tokens set profile_id = {profileId}, expires = {expires} where hash = {RandomToken.Hash(token)}");

    /// <summary>The id of a session. Access tokens contain it, and are invalid once the session's refresh token is gone.</summary>
    public static string SessionOf(string token) => RandomToken.Hash(token);

    public static bool IsOpen(Transaction db, string session) => db.Number($"select count(*) from refresh_tokens where hash = {session}") == 1;

    /// <summary>
    /// Whether the session was opened with a password in the last minutes. Somebody who merely finds a game open may not know the password.
    /// </summary>
    public static bool IsFresh(Transaction db, string session, DateTimeOffset now) =>
        db.Number($"select count(*) from refresh_tokens where hash = {session} and opened > {now - Freshness}") == 1;

    public static void RevokeOthers(Transaction db, string loginId, string session) =>
        db.Execute($"delete from refresh_tokens where login_id = {loginId} and hash <> {session}");

    public static void Revoke(Transaction db, string loginId) => db.Execute($"delete from refresh_tokens where login_id = {loginId}");
}
