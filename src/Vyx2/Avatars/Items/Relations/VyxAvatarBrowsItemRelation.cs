/*
 * Makes brows a type that avatars must wear, at position 2 in lists.
 */
using Zephra.Shops;

namespace Vyx2.Avatars;

public sealed class VyxAvatarBrowsItemRelation(ItemDescription itemDescription) : VyxAvatarItemRelation(itemDescription)
{
    public override bool AvatarMustWearThisType => true;

    public override int OrderInLists => 2;
}
