/*
 * Carries a stored login, whose LoginName joins region and name with a bar.
 */
namespace LocalBackend.Account;

internal sealed record Login(string Id, string LoginName, string PasswordHash, bool IsGuest, DateTimeOffset Created, string State, long TokenStamp)
{
    public const string Active = "Active";

    /// <summary>State of a deleted login during its grace period.</summary>
    public const string Deleted = "DeactivatedWithGracePeriod";

    /// <summary>
    /// "DE|Max" gives "DE"; without a bar this throws, while Name returns the whole text.
    /// </summary>
    public string Region => LoginName[..LoginName.IndexOf('|')];

    public string Name => LoginName[(LoginName.IndexOf('|') + 1)..];
}
