using LocalBackend.Core;
using LocalBackend.Social;

namespace LocalBackend.Account;

/// <summary>The one reason why something of a player does not reach another. If there are several, the first in this order counts.</summary>
internal enum Obstacle
{
    None,

    /// <summary>The receiver has deleted the account, or is locked for ever.</summary>
    HasLeft,

    /// <summary>The receiver is a resident. So nobody registers in order to write to him.</summary>
    ReadsNothing,

    /// <summary>The receiver is a guest, or a child whose parents have not agreed.</summary>
    CannotReadYet,

    /// <summary>The author is a guest, or has not completed the registration.</summary>
    NotRegistered,

    /// <summary>The author is muted or locked for some time.</summary>
    Muted,

    /// <summary>One has blocked the other. Players must not learn of that, so it has to look like one of the others.</summary>
    Blocked,
}

/// <summary>Decides whether players can reach each other. Services ask here instead of combining accounts, sanctions and blocks themselves.</summary>
internal static class Reach
{
    /// <summary>What keeps a player's greeting, gift or invitation from another player.</summary>
    public static Obstacle Between(Transaction db, string sender, string receiver, DateTimeOffset now) =>
        !Profiles.CanSignIn(db, receiver, now) ? Obstacle.HasLeft
        : Friendships.IsBlocked(db, sender, receiver) ? Obstacle.Blocked
        : Obstacle.None;

    /// <summary>What keeps a player's words from others.</summary>
    /// <param name="reader">The one player for whom the words are; null if everybody nearby can read them.</param>
    public static Obstacle OfWords(Transaction db, string author, DateTimeOffset now, string? reader = null)
    {
        var between = reader is null ? Obstacle.None : Between(db, author, reader, now);
        if (between == Obstacle.HasLeft)
            return Obstacle.HasLeft;
        if (reader is not null && !MayRead(db, reader, now))
            return Residents.Includes(db, reader) ? Obstacle.ReadsNothing : Obstacle.CannotReadYet;
        if (LoginOf(db, author) is not { } login || !LegalState.IsRegistered(db, login, now))
            return Obstacle.NotRegistered;
        return Sanctions.Find(db, author, now) is { IsAlert: false } ? Obstacle.Muted : between;
    }

    private static bool MayRead(Transaction db, string profileId, DateTimeOffset now) =>
        LoginOf(db, profileId) is { IsGuest: false } login && LegalState.Of(db, login, now).IsAgreed;

    private static Login? LoginOf(Transaction db, string profileId) =>
        Profiles.Find(db, profileId) is { } profile && Logins.Find(db, profile.LoginId) is { State: Login.Active } login ? login : null;
}
