using Vyx2.Account;
using Zephra.UI;

namespace Vyx2.Avatars;

/// <summary>Starts the scene in which a new player chooses between a girl and a boy.</summary>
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
