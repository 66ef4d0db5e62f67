using Vyx2.Avatars;
using Vyx2.Quests;
using Vyx2.UI;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>After a purchase, closes the side panels and updates the daily quests. After a failed one, offers the player what he lacks.</summary>
public sealed class BasketEventHandlerOverride : BasketEventHandler
{

    protected override void HandleBuyItem(IBasketPayload? payload) =>
        BuySingleItemAndEquip.Execute((VYXItemRelation)((BasketPurchasePayload)payload!).Model!).Detach("An item was not bought");

    protected override void HandleBuySingleSucceeded(IBasketPayload? payload)
    {
        Selection.Item = null;
        CloseJokerPanel.Dispatch();
        CloseSidePanels();
        Progress(DailyQuestId.RandomDailyBuySomething);
    }

    protected override void HandleBuyAllSucceeded(IBasketPayload? payload)
    {
        Selection.Item = null;
        CloseSidePanels();
        Progress(DailyQuestId.RandomDailyBuySomething);
    }

    protected override void HandleBuyAllFailed(IBasketPayload? payload)
    {
        // The server may have refused the purchase for a reason that this client does not see yet. Then the player is only told that it failed.
        if (PurchaseGates.Pass(((BasketItemsPayload)payload!).Items))
            InformPurchaseFailed();
    }

    protected override void HandleItemBought(IBasketPayload? payload)
    {
        var item = ((BasketPurchasePayload)payload!).Model!;
        var isVip = item.Listing?.IsVip == true;
        if (ShopUtility.ItemContainsTag(item, ItemTags.Garment))
            Progress(DailyQuestId.RandomDailyBuyClothes, isVip ? DailyQuestId.RandomDailyBuyVipClothes : null);
        if (ShopUtility.ItemContainsTag(item, ItemTags.Body))
            Progress(DailyQuestId.RandomDailyBuyBeauty, isVip ? DailyQuestId.RandomDailyBuyVipBeauty : null);
        if (isVip)
            Progress(DailyQuestId.RandomDailyBuyVipItem);
        if (ShopUtility.ItemContainsTag(item, ItemTags.Home))
            Progress(DailyQuestId.RandomDailyBuyFurniture);
        QuestEventHandler.SendAnimationPurchaseQuestEvent(item.Item.Tags);
        QuillfenPurchaseActionHandler.ItemPurchased(item);
    }

    private static void CloseSidePanels()
    {
        UIUtility.TryCloseUiOnScene(FaceAdjustmentWindowBase.LOADABLE_ID);
        UIUtility.TryCloseUiOnScene(ColorPickerLoadable.Id);
    }

    private static void Progress(params ReadOnlySpan<string?> progressTypes)
    {
        foreach (var progressType in progressTypes)
        {
            if (progressType is not null)
                EventBus.Instance.Publish(new DailyQuestClientProgressEvent(progressType));
        }
    }
}
