/*
 * Runs the shop beside the stage from the edit click to the save. ClickedEdit fills the selection
 * from what the stage shows and loads the shop, and ShopOpened or ShopFailed then tells the
 * buttons how that went. Clicks on items in this shop pass through the selection and leave as
 * SwitchItem events, which the stage applies. UgcSaved closes the shop, and Dispose also ends a
 * loading that is still under way.
 */
using Vyx2.Quests;
using Vyx2.Shops;
using Zephra.Shops;
using static Vyx2.Social.ProfilePopupCustomizationEvent;

namespace Vyx2.Social;

/// <summary>Opens the shop beside the player's own stage, and handles clicks in it. At most one item of each kind can be selected.</summary>
public sealed class ProfilePopupCustomizationShopController : IDisposable
{
    private const string ShopConfigId = "profile_customization_shop_config";
    private const string StepLost = "A step of the intro was lost";

    private readonly RectTransform shopContainer;
    private readonly CancellationTokenSource tokenSource = new();
    /// <summary>
    /// Has to agree with the stage, so it is refilled when editing begins and told of items removed
    /// outside the shop.
    /// </summary>
    private readonly StageSelection selection = new();
    /// <summary>
    /// Null while no shop is open or one is still loading; item clicks are ignored then.
    /// </summary>
    private ShopController? zephraShopController;

    private readonly ProfilePopupCustomizationViewer stage;

    public ProfilePopupCustomizationShopController(RectTransform shopContainer, ProfilePopupCustomizationViewer stage)
    {
        (this.shopContainer, this.stage) = (shopContainer, stage);
        EventBus.Instance.BindToEvent<ProfilePopupCustomizationEvent>(HandleCustomizationEvent);
        EventBus.Instance.BindToEvent<ShopItemRendererClickedEvent>(HandleItemRendererEvent);
    }

    public void CloseShop()
    {
        zephraShopController.OrNull()?.Close();
        zephraShopController = null;
    }

    public void Dispose()
    {
        EventBus.Instance.UnbindFromEvent<ProfilePopupCustomizationEvent>(HandleCustomizationEvent);
        EventBus.Instance.UnbindFromEvent<ShopItemRendererClickedEvent>(HandleItemRendererEvent);
        // Cancelled because CloseShop finds nothing to close while a shop is still loading.
        // LoadShop sees the cancelled token later and closes what it received.
        tokenSource.Cancel();
        selection.Clear();
        CloseShop();
    }

    /// <summary>
    /// Passes a token that is never cancelled, so closing the profile does not interrupt a step
    /// under way.
    /// </summary>
    private static void CompleteStep(IntroQuestId step) => IntroQuest.TryComplete(CancellationToken.None, step).Detach(StepLost);

    private void HandleCustomizationEvent(ProfilePopupCustomizationEvent e)
    {
        switch (e.Type)
        {
            case EventType.ClickedEdit:
                selection.Begin(stage.Shown);
                LoadShop(tokenSource.Token).Detach("The shop for the profile's stage did not open");
                break;
            case EventType.ItemRemoved when e.ShopItemModel is { } removed:
                // The stage drops or resets this item by itself, but the selection would still
                // hold it without this call.
                selection.Forget(removed);
                break;
            case EventType.UgcSaved:
                CloseShop();
                CompleteStep(IntroQuestId.intro_quest_2022_explore_4e_PublishIcon);
                break;
        }
    }

    private async Task LoadShop(CancellationToken token)
    {
        try
        {
            zephraShopController = await ShopUtility.OpenShop(ShopConfigId, shopContainer, isGenderSpecific: false, token);
        }
        catch when (!token.IsCancellationRequested)
        {
            // The filter skips this after Dispose. Otherwise the edit buttons would stay disabled
            // without this event, and the rethrow hands the error to Detach.
            Publish(EventType.ShopFailed);
            throw;
        }

        // Dispose may have run during the await, when the field was still null, so the shop that
        // arrived late is closed here and ShopOpened is not published.
        if (token.IsCancellationRequested)
        {
            CloseShop();
            return;
        }

        zephraShopController.OnShopInitialized += () =>
            IntroQuest.TryShowUi(IntroQuestId.intro_quest_2022_explore_4c_SelectAnimation);
        Publish(EventType.ShopOpened);
    }

    private void HandleItemRendererEvent(ShopItemRendererClickedEvent e)
    {
        // The bus also delivers clicks from other shops, so only renderers that sit under this
        // controller's shop are accepted.
        if (zephraShopController is null || e.ItemRenderer.GetInParents<ShopController>() != zephraShopController || e.ItemRenderer.GetItemRelation() is not { } clicked)
            return;

        // What the selection answers, not the clicked item, is published and decides which intro
        // step counts as done.
        var item = selection.UpdateSelection(clicked);
        Publish(EventType.SwitchItem, item);
        if (item is MoodItemRelation or EmoteItemRelation)
            CompleteStep(IntroQuestId.intro_quest_2022_explore_4c_SelectAnimation);
        else if (item is BackgroundItemRelation)
            CompleteStep(IntroQuestId.intro_quest_2022_explore_4d_SelectBackground);
    }
}
