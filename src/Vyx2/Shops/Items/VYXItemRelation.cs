using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>An item of the game together with its listing in the shop and the player's own copy, if they exist.</summary>
public class VYXItemRelation(ItemDescription itemDescription) : ZephraItemRelation(itemDescription), IUsableItem
{
    private bool isUsed;

    public virtual event Action<IUsableItem>? SelectedChanged;

    public virtual event Action<IUsableItem>? IsUsedChanged;

    public virtual bool IsSelected => Selection.Item == this;

    public virtual bool IsUsed
    {
        get => isUsed;
        set
        {
            if (value == isUsed)
                return;

            isUsed = value;
            IsUsedChanged?.Invoke(this);
        }
    }

    public virtual string? ItemId => Item.Id;

    public virtual string? InventoryId => InventoryRelation?.Id;

    public virtual string? Asset => Item.GraphicsResourceIdentifier;

    /// <summary>The position of the item in lists. Items with lower numbers come first.</summary>
    public virtual int OrderInLists => 0;

    public virtual IReadOnlyList<string> TagIds { get; } = [.. itemDescription.Tags.Select(tag => tag.Id).OfType<string>()];

    public override string? Snapshot => IsShownOnPerson ? PersonPictures.For(base.Snapshot) : base.Snapshot;

    public string? ListingId => Listing?.Id;

    /// <summary>The localization key of the name. Use <see cref="DisplayName"/> for the translated name.</summary>
    public string? Name => Item.NameResourceIdentifier;

    protected VYXGameData? GameData => Item.AdditionalData?.GameData as VYXGameData;

    protected virtual bool IsShownOnPerson => false;

    protected virtual bool IsSizable => false;

    /// <summary>Returns the name in the player's language.</summary>
    public string DisplayName() => Managers.LocalizationManager.Translate(Name ?? "");

    public virtual void SelectionUpdated() => SelectedChanged?.Invoke(this);

    public virtual bool HasTagId(string tagId) => TagIds.Contains(tagId);

    /// <summary>Whether the player can change colours or sizes. This is possible only before the purchase.</summary>
    public virtual bool CanBeAdjustedByUser() => string.IsNullOrEmpty(InventoryRelation?.Id) && (IsColorable() || IsSizable);

    public bool IsOwned() => InventoryRelation is not null;

    public bool IsOwnedOrFree() => IsOwned() || HasTagId(ItemTags.Free);

    public bool IsPurchasable(bool isAlsoPurchaseableWhenItemIsFree) =>
        Listing is not null && !(isAlsoPurchaseableWhenItemIsFree ? IsOwned() : IsOwnedOrFree());

    public bool IsVIP() => Listing?.IsVip ?? HasTagId(ItemTags.Vip);

    public bool IsColorable() => Colors.Count > 0;

    public override IItemRelation Clone() => CopyTo(new VYXItemRelation(Item));

    protected IItemRelation CopyTo(VYXItemRelation copy)
    {
        copy.Listing = Listing;
        copy.InventoryRelation = InventoryRelation;
        return copy;
    }
}
