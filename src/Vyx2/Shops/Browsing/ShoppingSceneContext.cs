using Vyx2.Avatars;
using Vyx2.UI;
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
        HideSplashScreen().Detach("The splash screen stayed");
    }

    private async Task HideSplashScreen()
    {
        await App.Loop.Until(() => AvatarPreview.IsInitialized, Lifetime);
        EventBus.Instance.Publish(new VYX2ScreenEvent(VYX2ScreenEventType.HIDE_SPLASH_SCREEN));
    }
}
