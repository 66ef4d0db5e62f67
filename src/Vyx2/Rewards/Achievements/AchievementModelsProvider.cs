namespace Vyx2.Rewards;

public sealed class AchievementModelsProvider : ConfigAsset
{
    private static readonly StaticState<AchievementModelsProvider> Loaded = new(() => App.Resources.Load<AchievementModelsProvider>("config/AchievementModelsProvider"));

    public static AchievementModelsProvider Instance => Loaded.Value;

    public Dictionary<AchievementKey, AchievementModel> AchievementModels { get; set; } = [];
}
