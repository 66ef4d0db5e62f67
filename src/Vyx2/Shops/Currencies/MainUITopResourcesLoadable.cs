/*
 * Decides during setup whether the bar is needed at all: without a headline from an open payment
 * screen it closes itself. Otherwise ShowFor opens the header on the front layer, loads the
 * resource bar into this loadable's container, and then fills in both.
 */
using Vyx2.Hud;
using Vyx2.UI;
using Zephra.Assets;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>The bar above the screens that sell memberships and diamonds. It shows the headline and the player's balances.</summary>
public sealed class MainUITopResourcesLoadable : UILoadable
{
    private const string ContainerId = "a7ddb4b5-f4dc-420a-93ac-f243c7cc180d";

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "main_ui_top_resources";
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        if (PaymentScreens.GetHeadlineOfOpenScreen() is { } headline)
            ShowFor(headline).Detach("The balances above a shop could not be shown");
        else
            Close();
    }

    private async Task ShowFor(string headline)
    {
        var header = Managers.UIManager.Open<VIPScreenHeader>(nameof(UIConfig.FixedLayers.Front), DontDestroy);
        var bar = UIUtility.LoadLoadableTypeIntoContainer<CoinsAndDiamondsResourceBar>(Part<ContainerUI>(ContainerId), DontDestroy);
        await App.Loop.Until(() => header.IsLoaded() || bar.IsLoaded() || IsFailed(), Lifetime);
        // After a failure there is nothing to fill in, so the headline and the balances are left
        // alone.
        if (IsFailed())
            return;

        // The headline is a translation key, not the text to show.
        header.SetHeadlineText(ServiceLocator.GetInstance<ILocalizationManager>().Translate(headline));
        bar.UpdateResources(DataModels.Get<Wallet>());
    }
}
