using Vyx2.Rooms;

namespace Vyx2.Avatars;

/// <summary>Keeps the splash screen visible until the avatar has loaded.</summary>
public sealed class DressingRoomSceneContext : VyxSceneContext
{
    [Authored]
    private SkeletalAvatarPreview AvatarPreview { get; set; } = null!;

    protected override void OnLoaded()
    {
        base.OnLoaded();
        AvatarPreview.EndSplashScreen(Lifetime).Detach("The splash screen stayed");
    }
}
