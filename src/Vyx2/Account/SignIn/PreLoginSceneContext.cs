using Zephra.UI;

namespace Vyx2.Account;

/// <summary>The beginning of the scene before the sign-in.</summary>
public sealed class PreLoginSceneContext : SceneContextBase
{
    /// <summary>Asks for a way in, unless the player is in already and only lacks an avatar.</summary>
    protected override void OnLoaded()
    {
        base.OnLoaded();
        App.Lifecycle.MarkReady();
        if (!Current.IsSignedIn)
            EventBus.Instance.Publish(new ScreenEvent(ScreenEventType.SHOW_LOGIN_OR_HISTORY));
    }
}
