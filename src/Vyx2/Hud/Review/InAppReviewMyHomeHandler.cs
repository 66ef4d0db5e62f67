using Vyx2.Account;
using Vyx2.Creations;

namespace Vyx2.Hud;

/// <summary>Asks for a review when a player has made his first home.</summary>
public sealed class InAppReviewMyHomeHandler
{
    private static readonly StaticState<InAppReviewMyHomeHandler> Only = new(() => new InAppReviewMyHomeHandler());

    private MyHomeState myhomeStateAtLogin;

    private enum MyHomeState
    {
        None,
        NoHome,
        HasHome,
    }

    public static InAppReviewMyHomeHandler Instance => Only.Value;

    private static bool HasHome => MyProfile.Instance.Attributes?.HasMyHome == true;

    public void UpdateMyHomeStatusAfterLogin() => myhomeStateAtLogin = HasHome ? MyHomeState.HasHome : MyHomeState.NoHome;

    /// <param name="ugcType">The type of the creation that the player has just made.</param>
    public void ShowInAppReview(string ugcType)
    {
        if (ugcType != UGCTypeStrings.MyHome || myhomeStateAtLogin != MyHomeState.NoHome || !HasHome)
            return;

        myhomeStateAtLogin = MyHomeState.HasHome;
        EventBus.Instance.Publish(new AppReviewEvent(AppReviewEventType.SHOW_APP_REVIEW));
    }
}
