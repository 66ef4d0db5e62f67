/*
 * Passes on two requests about avatar pictures: the preview itself generates the look, and the
 * registered IAvatarModelHelper saves the model with both textures cached in that look.
 */
using Vyx2.Avatar;
using Zephra.Creations;
using Zephra.Flow;
using Zephra.Session;

namespace Vyx2.Flow;

/// <summary>Takes pictures of avatars and saves them together.</summary>
public sealed class LookController : BaseController
{
    public Task<LookDataModel> GetLookFromPreview(AvatarPreview preview) => preview.GenerateLookAsync();

    public Task<UgcItem?> SaveLookData(LookDataModel look, VyxAvatarModel model) =>
        ServiceLocator.GetInstance<IAvatarModelHelper>().SaveLookData(model, look.CachedFaceTexture, look.CachedFullBodyTexture);
}
