namespace Zephra.Account;

/// <summary>Knows what the law and the player's parents allow.</summary>
public interface IPrivacyService
{
    /// <summary>Called when the player may do something else than before.</summary>
    Action? PermissionsUpdated { get; set; }
}
