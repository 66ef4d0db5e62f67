using Zephra.Avatars;
using Zephra.Creations;

namespace Vyx2.Avatars;

/// <summary>Takes the pictures of an avatar, and saves them together with it.</summary>
public sealed class LookController : BaseController
{
    public Task<LookDataModel> GetLookFromPreview(AvatarPreview preview) => preview.GenerateLookAsync();

    public Task<UgcItem?> SaveLookData(LookDataModel look, VyxAvatarModel model) =>
        AvatarModelHelper.SaveLookData(model, look.CachedFaceTexture, look.CachedFullBodyTexture);
}
