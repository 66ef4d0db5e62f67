namespace Vyx2.Shops;

/// <summary>An entry of the <see cref="UnownedItemsSelector"/>.</summary>
public sealed class ItemSelectorModel(VYXItemRelation itemRelation, bool canBeRemoved)
{
    /// <summary>The shop's item; after a purchase, the player's own copy.</summary>
    public VYXItemRelation ItemRelation { get; set; } = itemRelation;

    public bool IsRemoved { get; set; }

    /// <summary>Whether the item can be removed even if the player owns it. Items that he does not own can always be removed.</summary>
    public bool CanBeRemoved { get; } = canBeRemoved;

    /// <summary>Whether a click on the picture leads to the item's colours and sizes. Only then does the row show their signs.</summary>
    public bool LeadsToAdjusting { get; init; }

    public bool IsOwned => ItemRelation.IsOwnedOrFree();

    /// <summary>Whether the player would have to buy the item. False for items that are not for sale.</summary>
    public bool IsToBuy => !IsRemoved && ItemRelation.IsPurchasable(isAlsoPurchaseableWhenItemIsFree: false);
}
