namespace Vyx2.Rewards;

/// <summary>The picture and the texts of a badge.</summary>
[Authored]
public sealed class AchievementModel
{
    public string AssetKey { get; set; } = "";

    public string NameLocalizeKey { get; set; } = "";

    public string DescriptionLocalizeKey { get; set; } = "";

    /// <summary>Grades of the same badge have the same place. A profile shows only the first of them that the player has.</summary>
    public string? Place { get; set; }
}
