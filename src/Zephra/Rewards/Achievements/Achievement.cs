namespace Zephra.Rewards;

/// <summary>Something that a player has achieved.</summary>
public sealed class Achievement
{
    public string? AchievementId { get; set; }

    public DateTime AchievedOn { get; set; }

    /// <summary>Whether the player has been shown the achievement.</summary>
    public bool Seen { get; set; }
}
