/*
 * Gives the sizable mouth position 5 in lists, after the nose.
 */
using Zephra.Shops;

namespace Vyx2.Avatars;

public sealed class VyxAvatarMouthItemRelation(ItemDescription itemDescription) : VyxAvatarSizableItemRelation(itemDescription)
{
    public override int OrderInLists => 5;
}
