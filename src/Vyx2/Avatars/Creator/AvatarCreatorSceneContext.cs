using Vyx2.Account;
using Zephra.UI;

namespace Vyx2.Avatars;

/// <summary>Opens a scene with the two stands.</summary>
public sealed class AvatarCreatorSceneContext : SceneContextBase
{
    [Authored]
    private AvatarCreatorController AvatarCreatorController { get; set; } = null!;

    protected override void OnLoaded()
    {
        base.OnLoaded();
        AvatarCreatorController.Initialize();
        EventBus.Instance.Publish(new VYX2ScreenEvent(VYX2ScreenEventType.HIDE_SPLASH_SCREEN));
    }
}
