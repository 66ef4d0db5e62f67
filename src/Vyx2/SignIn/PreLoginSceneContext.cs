using Zephra.Flow;
using Zephra.Scenes;
using Zephra.Session;

namespace Vyx2.SignIn;

/// <summary>The beginning of the scene before the sign-in.</summary>
public sealed class PreLoginSceneContext : SceneContextBase
{
    /// <summary>Asks for a way in, unless the player is in already and only lacks an avatar.</summary>
    protected override void OnLoaded()
    {
        base.OnLoaded();
        App.Lifecycle.MarkReady();
        if (!DataModels.Get<UserSession>().IsLoggedIn())
            EventBus.Instance.Publish(new ScreenEvent(ScreenEventType.SHOW_LOGIN_OR_HISTORY));
    }
}
