/*
 * Turns items into sorted rows once, at construction, and works out from their current state what
 * is still to be paid. The popup takes rows out through RemoveModel, which then raises
 * ItemRemoved.
 */
using Vyx2.Avatars;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>The items that the player is using. Those that he would have to buy are listed first.</summary>
public sealed class BuyOrRemoveViewModel(
    bool removeItemsFromListWhenRemovedOrBought,
    bool destroyPopupWhenThereAreNoMoreItemsInTheList,
    string titleLocalizationKey,
    IEnumerable<VYXItemRelation> itemRelations,
    bool dispatchEvents) : ViewModel
{
    public event Action<VYXItemRelation>? ItemRemoved;

    /// <summary>
    /// True sorts after false, so descending order puts items for sale first. A later purchase does
    /// not sort the rows again.
    /// </summary>
    public List<BuyOrRemoveItemRendererModel> Models { get; } =
    [
        .. itemRelations
            .OrderByDescending(item => item.IsPurchasable(isAlsoPurchaseableWhenItemIsFree: false))
            .ThenBy(item => item.OrderInLists)
            .Select(item => new BuyOrRemoveItemRendererModel(item, CanBeRemoved(item))),
    ];

    public bool RemoveItemsFromListWhenRemovedOrBought { get; } = removeItemsFromListWhenRemovedOrBought;

    public bool DestroyPopupWhenThereAreNoMoreItemsInTheList { get; } = destroyPopupWhenThereAreNoMoreItemsInTheList;

    /// <summary>Whether the shop is told when an item is removed.</summary>
    public bool DispatchEvents { get; } = dispatchEvents;

    public string TitleLocalizationKey { get; } = titleLocalizationKey;

    public List<VYXItemRelation> ItemsToPay => [.. Models.Where(row => row.IsToBePaid).Select(row => row.ItemRelation)];

    /// <summary>
    /// Items without a price are skipped. The sum throws if it exceeds the range of int.
    /// </summary>
    public int TotalIn(string currency) => ItemsToPay.Select(item => item.Listing!.Price).Where(price => price?.Currency == currency).Sum(price => (int)price!.SalesPrice);

    public void RemoveModel(BuyOrRemoveItemRendererModel row)
    {
        Models.Remove(row);
        ItemRemoved?.Invoke(row.ItemRelation);
    }

    /// <summary>
    /// False only for avatar items of an unremovable type. The row still offers to remove such an
    /// item if it is not owned.
    /// </summary>
    private static bool CanBeRemoved(VYXItemRelation item) => item is not VyxAvatarItemRelation worn || !AvatarContentConstants.UnremovableProperties.Any(worn.HasType);
}
