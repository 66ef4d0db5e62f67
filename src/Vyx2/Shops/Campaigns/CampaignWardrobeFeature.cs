using Vyx2.Core;
using Vyx2.Rooms;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>The screen on which the player tries on the things of the running campaign, and buys their package.</summary>
[RegisteredFeature(FeatureType.CampaignWardrobe, IsSingleton = true, IsReusable = true)]
public sealed class CampaignWardrobeFeature : FullScreenShopFeature<CampaignWardrobeFeaturePayload>
{
    protected override async Task<bool> Show(CampaignWardrobeFeaturePayload payload, CancellationToken visitEnded)
    {
        if (await Managers.ViewManager.OpenTemplateAsync<CampaignWardrobe>("CampaignWardrobe", nameof(UIConfig.FixedLayers.Back), visitEnded) is not { } view)
            return false;

        // The view is also destroyed together with its scene, and its view model is not told of that.
        view.Destroyed += _ => Close();
        view.ViewModel = ViewModelFactory.Create<CampaignWardrobeViewModel>().WithContext(payload.CampaignPreviewType);
        visitEnded.Register(view.ViewModel.Close);
        return true;
    }
}
