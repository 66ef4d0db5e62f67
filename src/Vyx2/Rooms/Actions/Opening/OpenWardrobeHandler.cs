using Vyx2.Shops;

namespace Vyx2.Rooms;

/// <summary>The game has no campaign wardrobe yet, so there is nothing to open.</summary>
public sealed class OpenWardrobeHandler : ActionHandler<OpenWardrobeAction>
{
    protected override void Act()
    {
        if (action.WardrobeType is not (WardrobeType.CampaignPreview or WardrobeType.CampaignPreviewBoy or WardrobeType.CampaignPreviewGirl))
            Log.Warning($"WardrobeType not implemented: {action.WardrobeType}");
        Finish();
    }
}
