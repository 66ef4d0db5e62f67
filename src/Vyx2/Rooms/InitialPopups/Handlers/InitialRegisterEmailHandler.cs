using System.Globalization;
using Zephra.Account;

namespace Vyx2.Rooms;

/// <summary>Asks an adult player without an e-mail address to enter one, at most once every 30 days.</summary>
public sealed class InitialRegisterEmailHandler(bool isFirstTimeLogin) : InitialPopupHandlerBase
{
    private static readonly TimeSpan Pause = TimeSpan.FromDays(30);

    private static DateTime LastAsked =>
        DateTime.TryParse(App.Settings.GetText(RegisterEmailPopup.PlayerPrefsKey_LastDateTheUserSawPopup), CultureInfo.InvariantCulture, out var day)
            ? day
            : DateTime.MinValue;

    public override async Task<bool> ShouldShow(CancellationToken cancellationToken) =>
        !isFirstTimeLogin && DateTime.Now - LastAsked >= Pause && await RegisterEmailHelper.CanRegisterEmail();

    public override Task ShowPopupAsync(CancellationToken token) => CloseWith([RegisterEmailHelper.OpenRegisterEmailPopup()], token);
}
