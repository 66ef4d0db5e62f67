using Zephra.Shops;

namespace Vyx2.Avatars;

public static class AddAvatarItemModelToAvatar
{
    /// <summary>Puts the item on the avatar that is being dressed, if it can be worn.</summary>
    public static void Add(IItemRelation? itemRelation) => VyxAvatarModel.Active?.AddItem(itemRelation as IVyxAvatarItemModel);
}
