/*
 * Turns catalogue descriptions into item objects and names the classes into which their extra data
 * is read. CreateItemRelation searches Kinds for the first tag that the item has, calls the
 * function beside it, and then attaches the listing and the player's copy. Wearables and body
 * parts take a second step through CreateAvatarItem, which tests the narrower tags in order and
 * ends in a general avatar item.
 */
using Vyx2.Avatars;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>Creates the object for an item. Its class depends on the item's tags.</summary>
public sealed class VYXManagedContentFactory : IManagedContentFactory
{
    /// <summary>The class for each tag. If an item has several of these tags, the first entry in this list counts.</summary>
    private static readonly (string Tag, Func<ItemDescription, VYXItemRelation> Create)[] Kinds =
    [
        (ItemTags.Garment, CreateAvatarItem),
        (ItemTags.Body, CreateAvatarItem),
        (ItemTags.Mood, item => new MoodItemRelation(item)),
        (ItemTags.Emote, item => new EmoteItemRelation(item)),
        (ItemTags.Handheld, item => new CarriableItemRelation(item)),
        (ItemTags.Home, item => new HomeItemRelation(item)),
        (ItemTags.Background, item => new BackgroundItemRelation(item)),
        (ItemTags.Sticker, item => new StickerItemRelation(item)),
        (ItemTags.TextWidget, item => new WidgetTextItemRelation(item)),
        (ItemTags.ClearWidget, item => new WidgetClearItemRelation(item)),
        (ItemTags.Widget, item => new WidgetItemRelation(item)),
        (ItemTags.Emoji, item => new EmojiItemRelation(item)),
        (ItemTags.Shape, item => new ShapeItemRelation(item)),
        (ItemTags.Text, item => new TextItemRelation(item)),
        (ItemTags.Moving, item => new MovingItemRelation(item)),
        (ItemTags.Music, item => new MusicItemRelation(item)),
    ];

    /// <summary>
    /// Must stay the class to which VYXItemRelation.GameData casts. With another class the cast
    /// gives null without an error, and properties such as Loop, Tiled and Vector fall back to
    /// false.
    /// </summary>
    public Type ItemGameDataType => typeof(VYXGameData);

    public Type InventoryGameDataType => typeof(VYXInventoryData);

    public Type TagMetaDataType => typeof(Dictionary<string, object?>);

    public string GameIdOverride => "5rov";

    public IItemRelation CreateItemRelation(ItemDescription itemDescription, ItemListing? itemListing, InventoryRelation? inventoryRelation)
    {
        // Without a match, FirstOrDefault returns a default tuple whose Create is null; the next
        // line then falls back to a plain VYXItemRelation.
        var create = Kinds.FirstOrDefault(kind => itemDescription.HasTag(kind.Tag)).Create;
        var relation = create?.Invoke(itemDescription) ?? new VYXItemRelation(itemDescription);
        // Set after construction because the constructors take only the description. Either may be
        // null: without a listing the item is not purchasable, and without an inventory relation
        // it does not count as owned.
        relation.Listing = itemListing;
        relation.InventoryRelation = inventoryRelation;
        return relation;
    }

    /// <summary>Creates the object for an item that can be worn, or for a part of the body.</summary>
    public static VYXItemRelation CreateAvatarItem(ItemDescription item) =>
        item.HasTag(ItemTags.Skin) ? new VyxAvatarSkinColorItemRelation(item)
        : item.HasTag(ItemTags.Nails) ? new VyxAvatarNailColorItemRelation(item)
        : item.HasTag(ItemTags.Hair) ? new VyxAvatarHairItemRelation(item)
        : item.HasTag(ItemTags.Eyes) ? new VyxAvatarEyesItemRelation(item)
        : item.HasTag(ItemTags.Brows) ? new VyxAvatarBrowsItemRelation(item)
        : item.HasTag(ItemTags.Jaw) ? new VyxAvatarJawItemRelation(item)
        : item.HasTag(ItemTags.Nose) ? new VyxAvatarNoseItemRelation(item)
        : item.HasTag(ItemTags.Mouth) ? new VyxAvatarMouthItemRelation(item)
        : new VyxAvatarItemRelation(item);
}
