/*
 * Turns a bought item into one analytics event with its price and the button that led to the shop.
 * That button is shared static state: it must be set before ItemPurchased runs, and it stays until
 * it is overwritten or Reset clears it.
 */
using Vyx2.Analytics;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>Reports purchases to the analytics service.</summary>
public static class QuillfenPurchaseActionHandler
{
    private static readonly StaticState<string?> From = new(() => null);

    /// <summary>The button that opened the shop; null when the shop is closed.</summary>
    public static string? ActionSub1
    {
        get => From.Value;
        set => From.Value = value;
    }

    public static void ItemPurchased(IItemRelation itemRelation)
    {
        var listing = itemRelation.Listing;
        // The cast drops fractions, so 99.9 becomes 99, and would throw on overflow without the
        // clamp. A missing price counts as 0.
        var price = (int)Math.Clamp(listing?.Price?.SalesPrice ?? 0m, int.MinValue, int.MaxValue);
        // A price of 50 in "hard" is sent as 50 hard and 0 soft; any other currency sends 0 for
        // both.
        QuillfenEntityActionHandler.CreateEvent(
            QuillfenFeatureConstants.content,
            QuillfenActionConstants.PURCHASE,
            listing?.ItemId,
            listing?.ShopId,
            ActionSub1,
            new ContextVcTransaction
            {
                SoftCurrencyOut = listing?.Price?.Currency == "soft" ? price : 0,
                HardCurrencyOut = listing?.Price?.Currency == "hard" ? price : 0,
            });
    }

    public static void Reset() => ActionSub1 = null;
}
