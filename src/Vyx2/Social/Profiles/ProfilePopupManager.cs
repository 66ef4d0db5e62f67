using Zephra.Account;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Social;

/// <summary>Shows players in a popup.</summary>
public static class ProfilePopupManager
{
    private static readonly StaticState<IView?> Open = new(() => null);

    /// <summary>The popup that is open, if any.</summary>
    public static IView? CurrentProfilePopup
    {
        get => Open.Value.OrNull();
        set => Open.Value = value;
    }

    public static void Show(Profile profile) => ProfilePopupPresenter.Open(profile);

    public static void ShowLoggedInUsersProfile()
    {
        if (DataModels.Get<UserSession>().Profile is { } own)
            Show(own);
    }

    public static void CloseCurrentProfilePopup()
    {
        CurrentProfilePopup?.Close();
        ProfilePopupPresenter.Close();
    }
}
