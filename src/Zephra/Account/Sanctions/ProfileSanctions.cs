namespace Zephra.Account;

/// <summary>What moderation has imposed on a player.</summary>
public sealed class ProfileSanctions
{
    public string? ProfileId { get; set; }

    /// <summary>The sanction's name, "muteforminutes" for one.</summary>
    public string? Sanction { get; set; }

    public int MinutesRemaining { get; set; }

    /// <summary>The player has been told before.</summary>
    public bool Processed { get; set; }
}
