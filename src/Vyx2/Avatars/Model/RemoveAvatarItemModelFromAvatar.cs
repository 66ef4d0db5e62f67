namespace Vyx2.Avatars;

public static class RemoveAvatarItemModelFromAvatar
{
    /// <summary>Takes the item off the avatar that is being dressed. If it was only tried on, the avatar wears what it had on before.</summary>
    public static void Remove(IVyxAvatarItemModel? item)
    {
        if (item is not null)
            VyxAvatarModel.Active?.TakeOffAgain(item);
    }
}
