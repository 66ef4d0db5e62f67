/*
 * Routes each basket event by its type to one virtual method, so a subclass can replace a single
 * reaction without touching the switch. The failure events open a popup, the success events do so
 * only in one named shop, and clearing goes to the BasketManager. BUY_ITEM and ITEM_BOUGHT have no
 * effect here until a subclass overrides their methods.
 */
using Zephra.UI;

namespace Zephra.Shops;

/// <summary>Tells the player whether his purchase succeeded.</summary>
public class BasketEventHandler : IEventHandler<BasketEvent>
{
    private const string ExampleShop = "DressupShopExample";

    public void Execute(BasketEvent e)
    {
        // There is no default case: a type without its own case is ignored silently.
        switch (e.Type)
        {
            case BasketEventType.BUY_ITEM:
                HandleBuyItem(e.Payload);
                break;
            case BasketEventType.CLEAR_ALL_BASKETS:
                HandleClearAllBaskets(e.Payload);
                break;
            case BasketEventType.BUY_SINGLE_SUCCEEDED:
                HandleBuySingleSucceeded(e.Payload);
                break;
            case BasketEventType.BUY_SINGLE_FAILED:
                HandleBuySingleFailed(e.Payload);
                break;
            case BasketEventType.BUY_ALL_SUCCEEDED:
                HandleBuyAllSucceeded(e.Payload);
                break;
            case BasketEventType.BUY_ALL_FAILED:
                HandleBuyAllFailed(e.Payload);
                break;
            case BasketEventType.ITEM_BOUGHT:
                HandleItemBought(e.Payload);
                break;
        }
    }

    protected virtual void HandleBuyItem(IBasketPayload? payload)
    {
    }

    /// <summary>
    /// Drops the baskets from the manager without emptying them or raising their Changed event, so
    /// a screen that holds one keeps its items.
    /// </summary>
    protected virtual void HandleClearAllBaskets(IBasketPayload? payload) => BasketManager.Instance.ClearAllBaskets();

    protected virtual void HandleBuySingleSucceeded(IBasketPayload? payload) => InformPurchaseSucceeded();

    protected virtual void HandleBuySingleFailed(IBasketPayload? payload) => InformPurchaseFailed();

    protected virtual void HandleBuyAllSucceeded(IBasketPayload? payload) => InformPurchaseSucceeded();

    protected virtual void HandleBuyAllFailed(IBasketPayload? payload) => InformPurchaseFailed();

    protected virtual void HandleItemBought(IBasketPayload? payload)
    {
    }

    /// <summary>
    /// Stays silent unless the current shop is ExampleShop.
    /// </summary>
    protected static void InformPurchaseSucceeded()
    {
        if (ShopHelper.IsCurrentShopName(ExampleShop))
            Inform("ZEP_PURCHASE_SUCCESS_TITLE", "ZEP_PURCHASE_SUCCESS");
    }

    /// <summary>
    /// BasketModel publishes the failure events only when the currency did not suffice, so the text
    /// can name that cause.
    /// </summary>
    protected static void InformPurchaseFailed() => Inform("ZEP_ERROR_TITLE", "VYX2_SHOP_NOTENOUGHMONEY_TEXT");

    /// <summary>
    /// The popup is not awaited, so Execute returns before the player has answered it.
    /// </summary>
    private static void Inform(string header, string body) => GenericPopupBuilder.Create()
        .WithHeader(header)
        .WithBody(body)
        .WithAcceptButton("OK")
        .Build()
        .Open(nameof(UIConfig.FixedLayers.Front), PersistentState.NOT_PERSISTANT, CancellationToken.None)
        .Detach("The player was not told what became of his purchase");
}
