/*
 * Holds what is known about an item itself, plus a few values that a shop item supplies. The
 * constructor that takes a source exchanges the tags for the tag service's shared objects, so that
 * service must be available by then. The constructor that takes a shop item runs this one first,
 * because UpdateShopItemData compares against the Id set there.
 */
using Zephra.Net;

namespace Zephra.Shops;

/// <summary>The properties of an item that do not depend on who sells or owns it.</summary>
public sealed class ItemDescription
{
    public const string TYPE_ITEM = "item";
    public const string TYPE_CONSUMABLE = "consumable";

    public ItemDescription()
    {
    }

    public ItemDescription(IItemDescriptionSource source)
    {
        Id = source.ItemId;
        LookUpId = source.LookUpId;
        NameResourceIdentifier = source.NameResourceIdentifier;
        GraphicsResourceIdentifier = source.GraphicsResourceIdentifier;
        AdditionalData = source.AdditionalData;
        Tags = Services.Require<IManagedTagService>().GetOrCreateTags(source.Tags);
    }

    public ItemDescription(ShopItem shopItem)
        : this((IItemDescriptionSource)shopItem) => UpdateShopItemData(shopItem);

    public enum ItemType
    {
        Item = 0,
        Consumable = 1,
    }

    public string? Id { get; init; }

    /// <summary>The item's id in a shop; null until a shop has listed it.</summary>
    public string? ShopItemId { get; set; }

    public string? LookUpId { get; init; }

    public IReadOnlyList<ItemTag> Tags { get; init; } = [];

    /// <summary>The localization key of the item's name.</summary>
    public string? NameResourceIdentifier { get; init; }

    public string? GraphicsResourceIdentifier { get; init; }

    public ItemAdditionalData? AdditionalData { get; init; }

    public ItemType Type { get; private set; }

    public bool SinglePurchase { get; private set; }

    public bool HasTag(string tagId) => Tags.Any(tag => tag.Id == tagId);

    /// <summary>
    /// Can be called again with newer shop data, which overwrites the old. The id is checked before
    /// anything is written, so a mismatch leaves the description as it was.
    /// </summary>
    public void UpdateShopItemData(ShopItem shopItem)
    {
        if (shopItem.ItemId != Id)
            throw new ArgumentException($"The source shop data belongs to item id {shopItem.ItemId}, this is id {Id}");

        ShopItemId = shopItem.Id;
        // Case is ignored, so "Consumable" matches too; a null or unknown type counts as Item.
        Type = TYPE_CONSUMABLE.Equals(shopItem.Type, StringComparison.OrdinalIgnoreCase) ? ItemType.Consumable : ItemType.Item;
        SinglePurchase = shopItem.SinglePurchase;
    }
}
