/*
 * Exposes the item's body colour as the skin colour, and stores it in a model that has an identity
 * and this colour but no asset. Avatars must wear one.
 */
using Zephra.Shops;

namespace Vyx2.Avatars;

public sealed class VyxAvatarSkinColorItemRelation(ItemDescription itemDescription) : VyxAvatarItemRelation(itemDescription), IVyxAvatarSkinColorItem
{
    public Color SkinColor => BodyColor;

    public override bool AvatarMustWearThisType => true;

    public override int OrderInLists => 99;

    public override SimpleVyxAvatarItemModel GetSerializableModel() => WithIdentity(new SimpleVyxAvatarSkinColorItem { SkinColor = SkinColor });

    public override IItemRelation Clone() => CopyTo(new VyxAvatarSkinColorItemRelation(Item));
}
