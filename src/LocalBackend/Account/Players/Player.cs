namespace LocalBackend.Account;

/// <summary>Who sends a call, as the access token says.</summary>
internal sealed record Player(string LoginId, string ProfileId, string LoginName, bool IsGuest);
