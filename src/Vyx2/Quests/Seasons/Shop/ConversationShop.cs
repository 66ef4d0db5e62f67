/*
 * Fills a parent transform with one cell per item of a character's shop. ConversationShopHandler
 * calls Initialize when the shop is shown and after purchases, and each call rebuilds the cells.
 * Items that can be bought once are checked against the inventory afterwards, without holding up
 * the list.
 */
using Vyx2.Account;
using Vyx2.Rooms;
using Zephra.Net;
using Zephra.Shops;

namespace Vyx2.Quests.Seasons;

/// <summary>The items of a shop on a page of a conversation.</summary>
public sealed class ConversationShop : Component
{
    private readonly List<InWorldShopItemRenderer> itemCells = [];
    private Action<InWorldShopItemRenderer>? clicked;

    [Authored]
    private Template ItemCellTemplate { get; set; } = null!;

    [Authored]
    private Transform ItemCellParent { get; set; } = null!;

    /// <summary>Shows these items in place of all earlier ones.</summary>
    public void Initialize(IReadOnlyList<IItemRelation> itemRelations, Action<InWorldShopItemRenderer> onClickedItemRenderer)
    {
        itemCells.ForEach(cell => cell.SceneObject.Destroy());
        itemCells.Clear();
        // Kept so that OnRemoved can unsubscribe the same delegate that the cells were given.
        clicked = onClickedItemRenderer;
        foreach (var item in itemRelations)
        {
            var cell = ItemCellTemplate.Instantiate(ItemCellParent).Get<InWorldShopItemRenderer>()!;
            itemCells.Add(cell);
            cell.SetItemRelation(item);
            cell.Clicked += clicked;
            if (item.Item.SinglePurchase)
                ShowIfOwned(cell, item.Item.Id!).Detach("A shop offers what the player has");
        }
    }

    protected override void OnRemoved() => itemCells.ForEach(cell => cell.Clicked -= clicked);

    private async Task ShowIfOwned(InWorldShopItemRenderer cell, string itemId)
    {
        // The cell may have been destroyed during the request, for example by another Initialize,
        // so it is checked before it is changed.
        if (await Services.Require<IManagedInventoryService>().HasPurchasedItem(itemId, Current.Profile!.Id!, gameId: null, Lifetime) && cell.IsAlive())
            cell.ShowAsOwned();
    }
}
