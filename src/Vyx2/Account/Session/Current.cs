using System.Globalization;
using Zephra.Account;
using Zephra.Assets;
using Zephra.Social;

namespace Vyx2.Account;

/// <summary>Short names for the signed-in player and the running game.</summary>
public static class Current
{
    public static Profile? Profile => DataModels.Get<UserSession>().Profile;

    public static bool IsSignedIn => DataModels.Get<UserSession>().IsLoggedIn();

    public static Login? Login => DataModels.Get<UserSession>().Login;

    /// <summary>The culture that decides how numbers and dates are shown.</summary>
    public static CultureInfo CurrentCulture => ServiceLocator.GetInstance<ILocalizationManager>().FormattingCulture;

    public static string? GameId => GameConfig.Instance.EnvironmentConfig.GameId;
}
