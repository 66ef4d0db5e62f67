namespace Zephra.Rewards;

/// <summary>A level and the points that it takes.</summary>
public sealed class ExperienceLevelData
{
    public int Level { get; set; }

    public int XPRequirement { get; set; }
}
