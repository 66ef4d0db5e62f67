/*
 * Checks an item for a tag by comparing ids exactly; an item without tags gives false.
 */
using Zephra.Commerce;

namespace Vyx2.Shop;

public static class ShopUtility
{
    public static bool ItemContainsTag(IItemRelation itemRelation, string tag) => ItemContainsTag(itemRelation.Item, tag);

    public static bool ItemContainsTag(ItemDescription itemDescription, string tag) => itemDescription.Tags.Any(known => known.Id == tag);
}
