using System.Globalization;
using Zephra.Account;
using Zephra.Assets;
using Zephra.Social;

namespace Vyx2.Account;

/// <summary>Who plays, and where.</summary>
public static class Current
{
    public static Profile? Profile => DataModels.Get<UserSession>().Profile;

    public static bool IsSignedIn => DataModels.Get<UserSession>().IsLoggedIn();

    public static Login? Login => DataModels.Get<UserSession>().Login;

    /// <summary>Decides how numbers and dates are written.</summary>
    public static CultureInfo CurrentCulture => ServiceLocator.GetInstance<ILocalizationManager>().FormattingCulture;

    public static string? GameId => GameConfig.Instance.EnvironmentConfig.GameId;
}
