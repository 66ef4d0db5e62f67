namespace Zephra.Rewards;

/// <summary>A level and the points that a player needs for it.</summary>
public sealed class ExperienceLevelData
{
    public int Level { get; set; }

    public int XPRequirement { get; set; }
}
