/*
 * Filters shop items by gender tag and sorts them by ItemType, which GetItemType derives from the
 * type names of the item. Both public queries share that mapping, so they agree on where an item
 * belongs.
 */
using Vyx2.Avatars;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>Groups the items of a shop by the part of the avatar on which they are worn.</summary>
public static class ShoppingDataHandler
{
    /// <summary>
    /// Keys are lower-case enum names, except for SkinColor and NailColor, which keep their
    /// capitals: HeadWear is found as "headwear", but SkinColor as "SkinColor". The lookup is
    /// case-sensitive, and an unknown name yields the default ItemType.
    /// </summary>
    private static readonly Dictionary<string, ItemType> ByTypeName = Enum.GetValues<ItemType>()
        .Where(type => type is > ItemType.None and <= ItemType.NailColor)
        .ToDictionary(type => type is ItemType.SkinColor or ItemType.NailColor ? type.ToString() : type.ToString().ToLowerInvariant());

    public static HashSet<ItemType> GetAccessoryEnums() =>
    [
        ItemType.Glasses, ItemType.Earrings, ItemType.FacePiercing, ItemType.HeadWear, ItemType.HandBag, ItemType.NeckAccessory, ItemType.TorsoAccessory,
        ItemType.HeadAccessory, ItemType.LeftArmDecal, ItemType.Tights, ItemType.Socks, ItemType.Necklace, ItemType.FaceAccessory,
    ];

    /// <summary>
    /// A type without matching items gets no key, so callers must not index the result blindly.
    /// </summary>
    public static Dictionary<ItemType, List<IItemRelation>> CategorizeShoppingData(IEnumerable<IItemRelation> shoppingList, string genderTagId) =>
        shoppingList.Where(item => item.Item.HasTag(genderTagId)).GroupBy(GetItemType).ToDictionary(group => group.Key, group => group.ToList());

    /// <summary>
    /// Keeps the order of the shopping list.
    /// </summary>
    public static List<IItemRelation> GetAll(IEnumerable<IItemRelation> shoppingList, string genderTagId, IReadOnlySet<ItemType> categories) =>
        [.. shoppingList.Where(item => item.Item.HasTag(genderTagId) && categories.Contains(GetItemType(item)))];

    /// <summary>Returns the type of an item. A dress counts as a top.</summary>
    private static ItemType GetItemType(IItemRelation item) => item switch
    {
        VyxAvatarItemRelation worn when worn.HasType(AvatarContentConstants.TypeTop) && worn.HasType(AvatarContentConstants.TypeBottom) => ItemType.Top,
        VyxAvatarItemRelation { Types: [var first, ..] } => ByTypeName.GetValueOrDefault(first),
        _ => ItemType.None,
    };
}
