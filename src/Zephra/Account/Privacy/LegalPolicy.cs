namespace Zephra.Account;

/// <summary>The privacy rules of the player's country.</summary>
public sealed class LegalPolicy
{
    /// <summary>The age from which a player may decide without his parents.</summary>
    public int MinAge { get; set; }

    public LegalScheme Scheme { get; set; }
}
