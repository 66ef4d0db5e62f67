namespace Zephra.Rewards;

/// <summary>A player's points and level, as the experience service sends them.</summary>
public sealed class ExperienceData
{
    public string? ProfileId { get; set; }

    public long Xp { get; set; }

    public int Level { get; set; }

    /// <summary>Where the level begins.</summary>
    public long CurrentLevelXpMin { get; set; }

    /// <summary>Where the next level begins.</summary>
    public long CurrentLevelXpMax { get; set; }

    public ExperienceData Copy() => (ExperienceData)MemberwiseClone();
}
