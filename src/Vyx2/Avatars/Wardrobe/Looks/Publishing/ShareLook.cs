/*
 * Shares one of two textures: the picture of the whole look, which SetTextures hands in, or one of
 * the avatar alone, which ShareLookRequest renders anew for each request. Only the avatar texture
 * is made here, and only it is destroyed here.
 */
using Engine.Drawing;
using Vyx2.Analytics;
using Vyx2.Assets;

namespace Vyx2.Avatars;

/// <summary>Gives the player a picture of his latest look, or of the avatar alone.</summary>
public class ShareLook : ZephraBehaviour
{
    private Texture? avatarTexture;
    private Texture? looksTexture;

    [Authored]
    private Camera RenderCamera { get; set; } = null!;

    [Authored]
    private DressingRoomLooksViewer Viewer { get; set; } = null!;

    public void SetTextures(Texture looksTexture) => this.looksTexture = looksTexture;

    public void ShareLookRequest(bool isAvatarOnly)
    {
        if (isAvatarOnly)
        {
            avatarTexture.OrNull()?.Destroy();
            avatarTexture = LooksUtilities.CreateAvatarOnlyTexture(RenderCamera, GetAvatarBounds());
        }

        ShareLookTexture(isAvatarOnly);
    }

    /// <summary>
    /// Renders nothing itself: with true it shares the avatar picture of the last ShareLookRequest,
    /// and reports an error if there has been none.
    /// </summary>
    public void ShareLookTexture(bool isAvatarOnly)
    {
        if ((isAvatarOnly ? avatarTexture : looksTexture).OrNull() is not { } textureToShare)
        {
            Report.Error("There is no picture of the look to share");
            return;
        }

        ShareTexture.Share(textureToShare);
        QuillfenEntityActionHandler.CreateEvent("looks", "export", isAvatarOnly ? "partial" : "full", "own_profile");
    }

    protected virtual Bounds GetAvatarBounds() => Viewer.GetAvatarElementBounds();

    protected override void OnDestroyed() => avatarTexture.OrNull()?.Destroy();
}
