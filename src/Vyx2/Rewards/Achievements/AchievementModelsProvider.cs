namespace Vyx2.Rewards;

public sealed class AchievementModelsProvider : ConfigAsset
{
    private static readonly StaticState<AchievementModelsProvider> Loaded = new(() => App.Resources.Load<AchievementModelsProvider>("config/AchievementModelsProvider"));

    public static AchievementModelsProvider Instance => Loaded.Value;

    /// <summary>All badges in the order in which a profile shows them.</summary>
    public OrderedDictionary<AchievementKey, AchievementModel> AchievementModels { get; set; } = [];
}
