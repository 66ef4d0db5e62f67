namespace LocalBackend.Net;

/// <summary>The player who sends a request, as the access token describes.</summary>
/// <param name="Session">Id of the session, which is that of its refresh token.</param>
internal sealed record Player(string LoginId, string ProfileId, string LoginName, bool IsGuest, string Session);
