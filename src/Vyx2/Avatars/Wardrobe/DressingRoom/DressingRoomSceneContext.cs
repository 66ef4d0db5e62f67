using Vyx2.UI;

namespace Vyx2.Avatars;

/// <summary>Keeps the splash screen up until the avatar stands.</summary>
public sealed class DressingRoomSceneContext : VyxSceneContext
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
