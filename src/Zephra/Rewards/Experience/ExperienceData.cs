namespace Zephra.Rewards;

/// <summary>A player's points and level, as the experience service sends them.</summary>
public sealed class ExperienceData
{
    public string? ProfileId { get; set; }

    public long Xp { get; set; }

    public int Level { get; set; }

    /// <summary>The points at which the current level begins.</summary>
    public long CurrentLevelXpMin { get; set; }

    /// <summary>The points at which the next level begins.</summary>
    public long CurrentLevelXpMax { get; set; }

    public ExperienceData Copy() => (ExperienceData)MemberwiseClone();
}
