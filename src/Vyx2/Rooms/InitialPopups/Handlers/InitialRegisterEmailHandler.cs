using System.Globalization;
using Zephra.Account;

namespace Vyx2.Rooms;

/// <summary>Asks an adult without an e-mail address for one, now and then.</summary>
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
