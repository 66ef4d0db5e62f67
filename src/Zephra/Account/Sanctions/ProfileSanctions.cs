namespace Zephra.Account;

/// <summary>A warning, mute or lock that moderation has imposed on a player.</summary>
public sealed class ProfileSanctions
{
    public string? ProfileId { get; set; }

    /// <summary>The sanction's name, for example "muteforminutes".</summary>
    public string? Sanction { get; set; }

    public int MinutesRemaining { get; set; }

    /// <summary>True if the player has already been told of the sanction.</summary>
    public bool Processed { get; set; }
}
