/*
 * Makes the jaw a type that avatars must wear, at position 6 in lists.
 */
using Zephra.Shops;

namespace Vyx2.Avatars;

public sealed class VyxAvatarJawItemRelation(ItemDescription itemDescription) : VyxAvatarItemRelation(itemDescription)
{
    public override bool AvatarMustWearThisType => true;

    public override int OrderInLists => 6;
}
