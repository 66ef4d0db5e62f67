namespace Vyx2.Rewards;

/// <summary>An item that is given as the gift of a week.</summary>
[Authored]
public sealed class WeeklyRewards
{
    /// <summary>The text key of the gift's name.</summary>
    public string RewardsName { get; set; } = "";

    public string PreviewFileName { get; set; } = "";

    /// <summary>The look-up id by which the item is found among the waiting rewards.</summary>
    public string ItemLookUpID { get; set; } = "";

    public List<Color> ItemColors { get; set; } = [];
}
