using Vyx2.Account;
using Vyx2.Shops;
using Zephra.Social;

namespace Vyx2.Hud;

/// <summary>The bar above the screens that sell memberships and diamonds. It also shows the player, but only the balances are updated.</summary>
public sealed class CoinsAndDiamondsResourceBarWithSnapshot : CoinsAndDiamondsResourceBar
{
    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "coins_and_diamonds_resource_bar_with_snapshop";
    }

    protected override void SetupComponents()
    {
        if (PaymentScreens.GetHeadlineOfOpenScreen() is null || Current.Profile is not { } profile)
        {
            Close();
            return;
        }

        base.SetupComponents();
        var plate = new PlayerPlate(this, profile);
        plate.ShowName(profile.Name);
        plate.ShowMembership(profile.IsMember);
        plate.Fame.ShowTotal(MainUiTop.Instance?.GetFameImageFillAmount());
        plate.Snapshot.Clicked += () => EventBus.Instance.Publish(new ProfileEvent(ProfileEventType.OPEN_PROFILE_WITH_PROFILE, profile));
    }
}
