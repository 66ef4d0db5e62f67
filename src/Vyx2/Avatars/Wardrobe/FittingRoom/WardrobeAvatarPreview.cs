namespace Vyx2.Avatars;

/// <summary>The player's own avatar with the items from his inventory, so that the shop's cells can mark what it wears.</summary>
public class WardrobeAvatarPreview : SkinColorBackupPreview
{
    protected override Task<VyxAvatarModel> GetCurrentUserLook(CancellationToken token) => LoadStoredAvatar(token);
}
