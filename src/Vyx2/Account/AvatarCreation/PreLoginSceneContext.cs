using Zephra.Account;
using Zephra.UI;

namespace Vyx2.Account;

/// <summary>Prepares the scene before the sign-in.</summary>
public sealed class PreLoginSceneContext : SceneContextBase
{
    /// <summary>Opens the login screen, unless the player is signed in and only lacks an avatar.</summary>
    protected override void OnLoaded()
    {
        base.OnLoaded();
        if (!Current.IsSignedIn)
            EventBus.Instance.Publish(new ScreenEvent(ScreenEventType.SHOW_LOGIN_OR_HISTORY));
        MarkReady().Detach("The stage did not get ready");
    }

    private async Task MarkReady()
    {
        await App.Loop.Until(() => CurrentLoginFlowController.Value is { IsReady: true }, Lifetime);
        App.Lifecycle.MarkReady();
    }
}
