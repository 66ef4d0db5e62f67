namespace Zephra.Rewards;

/// <summary>Something that a player has achieved.</summary>
public sealed class Achievement
{
    public string? AchievementId { get; set; }

    public DateTime AchievedOn { get; set; }

    /// <summary>The player knows of it.</summary>
    public bool Seen { get; set; }
}
