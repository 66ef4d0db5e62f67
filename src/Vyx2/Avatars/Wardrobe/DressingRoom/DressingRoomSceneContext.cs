using Vyx2.Rooms;

namespace Vyx2.Avatars;

/// <summary>Keeps the splash screen up until the avatar stands.</summary>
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
