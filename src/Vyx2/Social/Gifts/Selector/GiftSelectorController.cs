/*
 * Lets the player choose a gift in two stages: the constructor starts the creation of the rules
 * for one receiver, and once these are ready the gifting shop opens inside the popup's container.
 * The rules are shared through the static Instance, which the hint, the click handler and Close
 * all read. A click on an item asks the rules, then either publishes GIFT_SELECTED or tells the
 * player what speaks against it. Close has to be called at the end, because it stops the loading
 * and removes the event binding that the constructor made.
 */
using Vyx2.Account;
using Vyx2.Shops;
using Zephra.Net;
using Zephra.Shops;
using Zephra.Social;
using Zephra.UI;
using static Vyx2.Social.GiftSelectionRules;

namespace Vyx2.Social;

/// <summary>Shows the player's items in the popup for sending a gift, and handles clicks on them.</summary>
public sealed class GiftSelectorController : IGiftSelectorController
{
    private readonly CancellationTokenSource cancellation = new();
    private RectTransform? container;

    public GiftSelectorController(Profile receiver)
    {
        EventBus.Instance.BindToEvent<ShopItemRendererClickedEvent>(HandleItemRendererEvent);
        Create(receiver, OnRulesReady, cancellation.Token);
    }

    public void Close()
    {
        // The same token went to the rules, the shop and the inventory request, so this one call
        // covers whichever stage is still running.
        cancellation.Cancel();

        // This also finds a shop that is still loading, which is stored nowhere else yet.
        foreach (var shop in container.OrNull()?.SceneObject.GetAllInChildren<ShopController>(includeInactive: true) ?? [])
            shop.Close();
        Instance?.Dispose();
        EventBus.Instance.UnbindFromEvent<ShopItemRendererClickedEvent>(HandleItemRendererEvent);
    }

    private static void TellUserWhyTheItemCouldNotBeGivenAway(Reason reason)
    {
        // Both VIP reasons share one text. A reason without an arm of its own gets the "in use"
        // text, so a new one needs an arm here unless that text fits.
        var (header, body) = reason switch
        {
            Reason.ItemIsVipButTheReceiverIsNot or Reason.ItemCostsDiamonds => ("VYX2_GIFTS_VIPRECEIVE_HEADER", "VYX2_GIFTS_VIPRECEIVE"),
            Reason.IsFreeItem => ("VYX2_GIFTS_CANNOTGIVE", "VYX2_GIFTS_STARTERITEMS"),
            Reason.IsUngiftable => ("VYX2_GIFTS_CANNOTGIVE", "VYX2_GIFTS_FRIENDITEMS"),
            Reason.CarriableIsInUse => ("VYX2_GIFTS_IN_HAND_HEADER", "VYX2_GIFTS_IN_HAND"),
            _ => ("VYX2_GIFTS_INUSE_HEADER", "VYX2_GIFTS_INUSE"),
        };
        GiftMessages.Show(header, body);
    }

    private void OnRulesReady() => OpenGiftSelector().Detach("The choice of gifts could not be opened");

    private async Task OpenGiftSelector()
    {
        container = Managers.UIManager.GetInstance(SendGiftPopup.SelectorContainerId)?.RectTransform;
        if (container is null)
            return; // The popup closed while the rules loaded.

        var shop = await ShopUtility.OpenShop("gifting_shop_config", container, isGenderSpecific: false, cancellation.Token);
        await Hint(shop.GetShopConfig(), cancellation.Token);
    }

    /// <summary>Says which of the grey things only a VIP can get. If the player has nothing that he can give away, suggests to visit the shop.</summary>
    private static async Task Hint(ShopConfig selector, CancellationToken token)
    {
        // Only items with at least one tag of a shop tab count for the hint; the rest of the
        // inventory has no influence on it.
        var tags = selector.Categories.SelectMany(static tab => ((TagProviderSettings)tab.Settings).TagIds!).ToList();
        var owned = await Services.Require<IManagedInventoryService>().GetInventoryItemsAsync(Current.Profile!.Id!, null, null, token);
        // Keeps each answer once. Two items that can be given away and one that costs diamonds
        // leave two answers, and the VIP text is shown although there is something to give.
        var answers = owned.OfType<VYXItemRelation>().Where(item => tags.Exists(item.HasTagId)).Select(ReasonAgainst).ToHashSet();
        var isForVips = answers.Overlaps([Reason.ItemIsVipButTheReceiverIsNot, Reason.ItemCostsDiamonds]);
        if (Managers.UIManager.GetInstance<TextUI>("hint") is not { } hint)
            return;

        // With no matching items the set is empty, so the hint appears with the text that there is
        // nothing to give.
        hint.Visible = isForVips || !answers.Contains(Reason.CanBeGivenAway);
        hint.SetLocalizeKey(isForVips ? "VYX2_GIFTS_VIPRECEIVE" : "VYX2_GIFTS_NOTHING_TO_GIVE");

        static Reason ReasonAgainst(VYXItemRelation item)
        {
            Instance!.CanItemBeGivenAway(item, out var reason);
            return reason;
        }
    }

    private void HandleItemRendererEvent(ShopItemRendererClickedEvent e)
    {
        // The event is not tied to this shop, so clicks on other kinds of cell are dropped here,
        // as are empty cells and clicks while there are no rules.
        if (e.ItemRenderer is not GiftInventoryItemRenderer cell || cell.GetItemRelation() is not { } item || Instance is not { } rules)
            return;

        if (rules.CanItemBeGivenAway(item, out var reason))
            EventBus.Instance.Publish(new GiftsEvent(GiftsEventType.GIFT_SELECTED, new GiftPayload(item)));
        else
            TellUserWhyTheItemCouldNotBeGivenAway(reason);
    }
}
