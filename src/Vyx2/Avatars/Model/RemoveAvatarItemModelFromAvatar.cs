namespace Vyx2.Avatars;

public static class RemoveAvatarItemModelFromAvatar
{
    /// <summary>Takes the item off the avatar that is being dressed.</summary>
    public static void Remove(IVyxAvatarItemModel? item)
    {
        if (item is not null)
            VyxAvatarModel.Active?.RemoveItem(item);
    }
}
