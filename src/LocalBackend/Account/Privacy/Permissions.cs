/*
 * Derives a fixed list of permission names and values from a login and its legal state, storing
 * nothing.
 */
namespace LocalBackend.Account;

/// <summary>The permissions of players. Guests, and players whose legal answers are incomplete, may not write to others.</summary>
internal static class Permissions
{
    public static IEnumerable<(string Name, string Value)> Of(Login login, LegalState state)
    {
        // Both conditions must hold: a guest with complete answers still gets "No" and "No one".
        var isOpen = !login.IsGuest && state.IsCompleted;
        var allowed = isOpen ? "Yes" : "No";
        var audience = isOpen ? "Everyone" : "No one";
        // Closed permissions are listed too, with their refusing value. Marketing also needs
        // IsOverage, so a registered minor gets "No" there alone.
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
