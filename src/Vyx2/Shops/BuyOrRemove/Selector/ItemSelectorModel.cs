namespace Vyx2.Shops;

/// <summary>An entry of the <see cref="UnownedItemsSelector"/>.</summary>
public sealed class ItemSelectorModel(VYXItemRelation itemRelation, bool canBeRemoved)
{
    /// <summary>After a purchase, the item as the player owns it.</summary>
    public VYXItemRelation ItemRelation { get; set; } = itemRelation;

    public bool IsRemoved { get; set; }

    /// <summary>Only matters for what is owned; the rest can always be taken off.</summary>
    public bool CanBeRemoved { get; } = canBeRemoved;

    public bool IsOwned => ItemRelation.IsOwnedOrFree();

    /// <summary>False also for what nobody sells.</summary>
    public bool IsToBuy => !IsRemoved && ItemRelation.IsPurchasable(isAlsoPurchaseableWhenItemIsFree: false);
}
