/*
 * Opens the campaign wardrobe of the stored type.
 */
using Vyx2.Core;
using Vyx2.Shops;

namespace Vyx2.Rooms;

public sealed class OpenWardrobeHandler : ActionHandler<OpenWardrobeAction>
{
    protected override void Act()
    {
        // A number outside the enum can come from stored data. It is only logged, and the action
        // still finishes.
        if (Enum.IsDefined(action.WardrobeType))
            FeatureManager.Instance.OpenFeature(FeatureType.CampaignWardrobe, new CampaignWardrobeFeaturePayload(action.WardrobeType));
        else
            Log.Warning($"WardrobeType not implemented: {action.WardrobeType}");
        Finish();
    }
}
