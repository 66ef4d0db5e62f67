namespace Vyx2.Rewards;

/// <summary>A gift of the week.</summary>
[Authored]
public sealed class WeeklyRewards
{
    /// <summary>The key of a text.</summary>
    public string RewardsName { get; set; } = "";

    public string PreviewFileName { get; set; } = "";

    /// <summary>Tells which of the things that wait for a player it is.</summary>
    public string ItemLookUpID { get; set; } = "";

    public List<Color> ItemColors { get; set; } = [];
}
