/*
 * Turns an artbook profile into an avatar element that keeps the profile's id, and adds it at the
 * avatar scale.
 */
using Vyx2.Avatars;
using Vyx2.Rooms;

namespace Vyx2.Creations;

public sealed class UGCModelFactoryAvatar : UGCModelFactoryType
{
    /// <summary>
    /// Null results if the model is no profile, has no id or yields no avatar.
    /// </summary>
    public override async Task<UGCElementModel?> CreateModel(object? model, CancellationToken token) =>
        model is ArtbookProfile { ProfileId: { } profileId } && await AvatarModelHelper.LoadModelFromProfileId(profileId, token, completeInventoryData: true) is { } avatar
            ? new AvatarElementModel(avatar, profileId)
            : null;

    public override Task<UGCElement?> AddItemToUGCEditor(UGCElementModel ugcElementModel, IUGCEditor editor, CancellationToken token)
    {
        ugcElementModel.Scale = AvatarHelperUtil.AvatarUgcScale;
        return editor.AddElement(ugcElementModel);
    }
}
