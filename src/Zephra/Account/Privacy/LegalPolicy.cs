namespace Zephra.Account;

public enum LegalScheme
{
    General = 0,
    Coppa = 1,
    GDPR = 2,
}

/// <summary>The rules of the player's country.</summary>
public sealed class LegalPolicy
{
    /// <summary>From this age on a player decides for himself.</summary>
    public int MinAge { get; set; }

    public LegalScheme Scheme { get; set; }
}
