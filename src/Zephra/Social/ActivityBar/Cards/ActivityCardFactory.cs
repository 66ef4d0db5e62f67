using Zephra.UI;

namespace Zephra.Social;

/// <summary>Creates the card for an activity, with its pictures. A later registration for the same type replaces the earlier one.</summary>
public sealed class ActivityCardFactory
{
    private static readonly StaticState<ActivityCardFactory> Current = new(() => new ActivityCardFactory());

    private readonly Dictionary<string, Type> cards = [];
    private readonly Dictionary<string, Dictionary<string, IDynamicImageAssetProvider>> assets = [];

    public static ActivityCardFactory Instance => Current.Value;

    public void RegisterActivity(string activityType, Type uiType) => cards[activityType] = uiType;

    public void RegisterAssets(string activityType, Dictionary<string, IDynamicImageAssetProvider> assetDictionary)
    {
        foreach (var (subType, provider) in assetDictionary)
            RegisterAsset(activityType, subType, provider);
    }

    public void RegisterAsset(string activityType, string subType, IDynamicImageAssetProvider provider)
    {
        if (!assets.TryGetValue(activityType, out var known))
            assets[activityType] = known = [];
        known[subType] = provider;
    }

    /// <summary>Opens the card for the player's activity. If there is no card for its type, clears the activity and gives null.</summary>
    public UILoadable? Create(SceneObject parent, ActivityBarItemModel model)
    {
        var activityType = model.GetActivityType();
        if (cards.TryGetValue(activityType, out var type))
            return ActivityUIBase.Open(type, UIConfig.FixedLayers.Front, parent.Transform, model, ActivityUIBase.ParameterImages, assets.GetValueOrDefault(activityType));

        Log.Info("Can't create a ActivityCard, no map for ActivityType: " + activityType);
        model.ClearActivity();
        return null;
    }
}
