/*
 * Exposes the item's body colour as the nail colour, and stores it in a model that has an identity
 * and this colour but no asset. Avatars must wear one.
 */
using Zephra.Shops;

namespace Vyx2.Avatars;

public sealed class VyxAvatarNailColorItemRelation(ItemDescription itemDescription) : VyxAvatarItemRelation(itemDescription), IVyxAvatarNailColorItem
{
    public Color NailColor => BodyColor;

    public override bool AvatarMustWearThisType => true;

    public override int OrderInLists => 99;

    public override SimpleVyxAvatarItemModel GetSerializableModel() => WithIdentity(new SimpleVyxAvatarNailColorItem { NailColor = NailColor });

    public override IItemRelation Clone() => CopyTo(new VyxAvatarNailColorItemRelation(Item));
}
