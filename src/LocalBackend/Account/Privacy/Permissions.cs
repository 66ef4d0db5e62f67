using LocalBackend.Core;

namespace LocalBackend.Account;

/// <summary>The permissions of players. Guests, and players whose legal answers are incomplete, may not write to others.</summary>
internal static class Permissions
{
    public static Silence SilenceOf(Transaction db, string profileId, DateTimeOffset now)
    {
        var isAllowed = Profiles.Find(db, profileId) is { } profile
            && Logins.Find(db, profile.LoginId) is { State: Login.Active } login
            && Of(login, LegalState.Of(db, login, now)).Contains(("allow_chat", "Yes"));
        return !isAllowed ? Silence.NotAllowed : Sanctions.Find(db, profileId, now) is { IsAlert: false } ? Silence.Sanctioned : Silence.None;
    }

    /// <summary>Whether a player is allowed to chat and is neither muted nor locked.</summary>
    public static bool MayChat(Transaction db, string profileId, DateTimeOffset now) => SilenceOf(db, profileId, now) == Silence.None;

    public static IEnumerable<(string Name, string Value)> Of(Login login, LegalState state)
    {
        var isOpen = !login.IsGuest && state.IsCompleted;
        var allowed = isOpen ? "Yes" : "No";
        var audience = isOpen ? "Everyone" : "No one";
        return
        [
            ("allow_chat", allowed),
            ("allow_comments", allowed),
            ("allow_texts_in_ugcs", allowed),
            ("allow_push_notifications_messages", allowed),
            ("allow_push_notifications_friend_requests", allowed),
            ("allow_push_notifications_marketing", isOpen && state.IsOverage ? "Yes" : "No"),
            ("send_direct_messages_to_profile", audience),
            ("comment_ugc_by_profile", audience),
        ];
    }
}
