using Engine.UI;
using Vyx2.Core;
using Vyx2.Shops;
using Zephra.Shops;

namespace Vyx2.Rewards;

/// <summary>Advertises the rewards that only members find in the reward centre.</summary>
public sealed class RewardCenterAdsRenderer : Component
{
    [Authored]
    private Button ClaimButton { get; set; } = null!;

    protected override void OnCreated() => ClaimButton.Clicked.Add(static () =>
        FeatureManager.Instance.OpenFeature(FeatureType.PurchaseScreen, new PurchaseScreenPayload(VipShopType.SUBSCRIPTIONS, nameof(RewardCenterAdsRenderer))));
}
