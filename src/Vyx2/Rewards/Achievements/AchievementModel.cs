namespace Vyx2.Rewards;

/// <summary>The picture and the texts of a badge.</summary>
[Authored]
public sealed class AchievementModel
{
    public string AssetKey { get; set; } = "";

    public string NameLocalizeKey { get; set; } = "";

    public string DescriptionLocalizeKey { get; set; } = "";
}
