/*
 * Gives the sizable nose position 4 in lists, after the eyes.
 */
using Zephra.Shops;

namespace Vyx2.Avatars;

public sealed class VyxAvatarNoseItemRelation(ItemDescription itemDescription) : VyxAvatarSizableItemRelation(itemDescription)
{
    public override int OrderInLists => 4;
}
