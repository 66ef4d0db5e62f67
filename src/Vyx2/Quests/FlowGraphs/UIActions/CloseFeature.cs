using Vyx2.Core;

namespace Vyx2.Quests;

/// <summary>Closes a feature, however often it is open.</summary>
public sealed class CloseFeature : ActionUnit
{
    private readonly ValueInput<FeatureType> featureType;

    public CloseFeature() => featureType = AddValueInput("FeatureType", FeatureType.Wardrobe);

    protected override void Run() => FeatureManager.Instance.CloseAllFeaturesOfType(featureType.Value);
}
