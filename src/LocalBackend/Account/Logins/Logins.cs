using LocalBackend.Core;
using LocalBackend.Net;
using Microsoft.Data.Sqlite;

namespace LocalBackend.Account;

internal static class Logins
{
    public static string FullName(string region, string name) => $"{region.ToUpperInvariant()}|{name}";

    public static Login? Find(Transaction db, string id) => db.First(
        $"select id, login_name, password_hash, is_guest, created, state, token_stamp from logins where id = {id}", Read);

    /// <summary>
    /// Finds a player by his name as somebody has typed it. If nobody is called so, small letters count as capital ones and accents may be missing, unless
    /// that fits several players.
    /// </summary>
    public static Login? FindByName(Transaction db, string loginName)
    {
        if (db.Text($"select id from logins where login_name = {loginName}") is { } id)
            return Find(db, id);

        return db.All($"select id from logins where spelled = spelled({loginName})", row => row.GetString(0)) is [var only] ? Find(db, only) : null;
    }

    public static Login Create(Transaction db, string loginName, string passwordHash, bool isGuest, DateTimeOffset now)
    {
        var login = new Login(Ids.New(), loginName, passwordHash, isGuest, now, Login.Active, 0);
        db.Execute($"""
            insert into logins (id, login_name, look, spelled, password_hash, is_guest, created)
            values ({login.Id}, {login.LoginName}, look_of({login.LoginName}), spelled({login.LoginName}), {login.PasswordHash}, {login.IsGuest}, {login.Created})
            """);
        return login;
    }

    public static void Update(Transaction db, Login login) => db.Execute($"""
        update logins set login_name = {login.LoginName}, look = look_of({login.LoginName}), spelled = spelled({login.LoginName}),
            password_hash = {login.PasswordHash}, is_guest = {login.IsGuest}, state = {login.State}
        where id = {login.Id}
        """);

    /// <summary>Removes a login and everything that the player owns.</summary>
    public static void Remove(Transaction db, string id) => db.Execute($"delete from logins where id = {id}");

    public static List<string> ProfileIds(Transaction db, string loginId) =>
        db.All($"select id from profiles where login_id = {loginId}", row => row.GetString(0));

    public static string? EmailOf(Transaction db, string loginId) => db.Text($"select email from logins where id = {loginId}");

    public static void SetEmail(Transaction db, string loginId, string address) => db.Execute($"update logins set email = {address} where id = {loginId}");

    /// <summary>
    /// The player of an access token; null if the token has expired or was revoked. A locked player counts only if the caller asks for that.
    /// </summary>
    public static Player? TokenHolder(Transaction db, Backend backend, string token, bool evenLocked = false) =>
        backend.Tokens.Read(token, out var stamp) is { } player && HoldsStamp(db, player.LoginId, stamp) && RefreshTokens.IsOpen(db, player.Session)
            && (evenLocked || !Sanctions.IsLocked(db, player.ProfileId, backend.Clock.Now)) ? player : null;

    private static bool HoldsStamp(Transaction db, string loginId, long stamp) =>
        db.Number($"select count(*) from logins where id = {loginId} and token_stamp = {stamp}") == 1;

    public static void ExpireTokens(Transaction db, string loginId) =>
        db.Execute($"update logins set token_stamp = token_stamp + 1 where id = {loginId}");

    private static Login Read(SqliteDataReader row) => new(
        row.GetString(0), row.GetString(1), row.GetString(2), row.GetBoolean(3), row.Time(4), row.GetString(5), row.GetInt64(6));
}
