/*
 * Checks shop items for a tag; the relation overload passes its Item to the description overload.
 */
using Zephra.Shops;

namespace Vyx2.Shops;

public static class ShopUtility
{
    public static bool ItemContainsTag(IItemRelation itemRelation, string tag) => ItemContainsTag(itemRelation.Item, tag);

    public static bool ItemContainsTag(ItemDescription itemDescription, string tag) => itemDescription.HasTag(tag);
}
