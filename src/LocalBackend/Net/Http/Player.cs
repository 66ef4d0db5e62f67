namespace LocalBackend.Net;

/// <summary>Who sends a call, as the access token says.</summary>
/// <param name="Session">Names the refresh token that the access token comes from.</param>
internal sealed record Player(string LoginId, string ProfileId, string LoginName, bool IsGuest, string Session);
