using Vyx2.Avatars;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Keeps the splash screen up until the avatar of a shop's scene stands.</summary>
public sealed class ShoppingSceneContext : SceneContextBase
{
    [Authored]
    private SkeletalAvatarPreview AvatarPreview { get; set; } = null!;

    protected override void OnLoaded()
    {
        base.OnLoaded();
        AvatarPreview.EndSplashScreen(Lifetime).Detach("The splash screen stayed");
    }
}
