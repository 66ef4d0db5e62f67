using Vyx2.Avatars;
using Vyx2.UI;
using Zephra.Analytics;

namespace Vyx2.Account;

/// <summary>Runs the scene in which players sign in and new ones make their first avatar.</summary>
public sealed class LoginFlowController : Component
{
    /// <summary>Whether the player can choose a gender now.</summary>
    public bool IsGenderSelectEnabled { get; private set; }

    /// <summary>That of the avatar which is being made.</summary>
    public string? GetCurrentGender() => VyxAvatarModel.Active?.Gender;

    public void SetGenderSelectEnabled(bool selectEnabled) => IsGenderSelectEnabled = selectEnabled;

    /// <summary>Lets a player who has signed in, but not with an avatar of this game, make one.</summary>
    public void OnLoggedInWithNoAvatar()
    {
        Managers.AnalyticsPathManager.TraversePath(QuillfenPathConstants.PATH_LOGIN, "select_gender", QuillfenPathConstants.CLIENT_SOURCE_GAME);
        SetGenderSelectEnabled(true);
        EventBus.Instance.Publish(new VYX2ScreenEvent(VYX2ScreenEventType.HIDE_SPLASH_SCREEN));
    }

    protected override void OnCreated() => CurrentLoginFlowController.Value = this;

    protected override void OnRemoved()
    {
        if (CurrentLoginFlowController.Value == this)
            CurrentLoginFlowController.Value = null;
    }
}
