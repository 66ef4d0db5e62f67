/*
 * Keeps two tables by activity type, one of card types and one of pictures by subtype, in one
 * shared instance that registrations fill and the getters read, with null as the answer for an
 * unknown key.
 */
namespace Zephra.Social;

/// <summary>Knows which card shows an activity, and the pictures that belong to it.</summary>
public sealed class ActivityCardFactory
{
    private static readonly StaticState<ActivityCardFactory> Current = new(() => new ActivityCardFactory());

    private readonly Dictionary<string, Type> cards = [];
    private readonly Dictionary<string, Dictionary<string, IDynamicImageAssetProvider>> assets = [];

    public static ActivityCardFactory Instance => Current.Value;

    /// <summary>The last card of an activity counts.</summary>
    public void RegisterActivity(string activityType, Type uiType) => cards[activityType] = uiType;

    public void RegisterAssets(string activityType, Dictionary<string, IDynamicImageAssetProvider> assetDictionary)
    {
        if (!assets.TryGetValue(activityType, out var known))
            assets[activityType] = known = [];
        // Merges picture by picture, so a second call for the same activity replaces the subtypes
        // it names and keeps the others.
        foreach (var (subType, provider) in assetDictionary)
            known[subType] = provider;
    }

    public Type? GetCard(string activityType) => cards.GetValueOrDefault(activityType);

    public IDynamicImageAssetProvider? GetAsset(string activityType, string subType) =>
        assets.GetValueOrDefault(activityType)?.GetValueOrDefault(subType);
}
