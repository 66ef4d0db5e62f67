namespace Vyx2.Avatars;

/// <summary>The player's own avatar in the things of his inventory, so that the cells of a shop know what is worn.</summary>
public class WardrobeAvatarPreview : SkinColorBackupPreview
{
    protected override Task<VyxAvatarModel> GetCurrentUserLook(CancellationToken token) => LoadStoredAvatar(completeInventoryData: true, token);
}
