namespace Zephra.Account;

/// <summary>The rules of the player's country.</summary>
public sealed class LegalPolicy
{
    /// <summary>From this age on a player decides for himself.</summary>
    public int MinAge { get; set; }

    public LegalScheme Scheme { get; set; }
}
