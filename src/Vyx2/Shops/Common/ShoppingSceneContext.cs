using Vyx2.Avatars;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Keeps the splash screen visible until the avatar in a shop's scene has loaded.</summary>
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
