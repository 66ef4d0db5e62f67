/*
 * Sends a selector's opening and its purchases to analytics, where single and bulk buys share the
 * action "buy" and differ only in actionSub1.
 */
using Vyx2.Analytics;

namespace Vyx2.Shops;

public sealed class UnownedItemsSelectorQuillfenTracker(string entity, string entitySub1)
{
    public void OnOpened() => QuillfenEntityActionHandler.CreateEvent(entity, "open", entitySub1);

    public void OnBuySingleItem() => QuillfenEntityActionHandler.CreateEvent(entity, "buy", entitySub1, actionSub1: "single_item");

    public void OnBuyMultipleItems() => QuillfenEntityActionHandler.CreateEvent(entity, "buy", entitySub1, actionSub1: "all_items");
}
