/*
 * Asks the FeatureManager to close by type, so no single instance can be chosen; the default type
 * is FeatureType.Wardrobe.
 */
using Vyx2.Core;

namespace Vyx2.Quests;

/// <summary>Closes all open instances of a feature.</summary>
public sealed class CloseFeature : ActionUnit
{
    private readonly ValueInput<FeatureType> featureType;

    public CloseFeature() => featureType = AddValueInput("FeatureType", FeatureType.Wardrobe);

    protected override void Run() => FeatureManager.Instance.CloseAllFeaturesOfType(featureType.Value);
}
