/*
 * Gives a client a random token that IsKnown later finds again by its hash, until it expires.
 */
using LocalBackend.Core;

namespace LocalBackend.Account;

/// <summary>Clients that have signed in without a player, to read the remote configuration.</summary>
internal static class Visitors
{
    public static string SignIn(Transaction db, DateTimeOffset now, DateTimeOffset expires)
    {
        // Clears old rows at each sign-in. IsKnown compares the expiry itself, so rows not yet
        // cleared admit nobody.
        db.Execute($"delete from visitors where expires <= {now}");
        var token = RandomToken.Create();
        db.Execute($"insert into visitors values ({RandomToken.Hash(token)}, {expires})");
        return token;
    }

    public static bool IsKnown(Transaction db, string token, DateTimeOffset now) =>
        db.Number($"select count(*) from visitors where hash = {RandomToken.Hash(token)} and expires > {now}") > 0;
}
