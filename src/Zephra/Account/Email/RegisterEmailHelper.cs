using System.Globalization;

namespace Zephra.Account;

/// <summary>Decides which players are asked for an e-mail address.</summary>
public static class RegisterEmailHelper
{
    /// <summary>Whether the player has been asked on this machine in the last month.</summary>
    public static bool WasAskedLately =>
        DateTime.TryParse(App.Settings.GetText(RegisterEmailPopup.PlayerPrefsKey_LastDateTheUserSawPopup), CultureInfo.InvariantCulture, out var asked)
        && (CurrentServerTime.LocalNow - asked).TotalDays < RegisterEmailPopup.DaysBetweenShowingPopup;

    /// <summary>Whether the player is old enough, registered and without an address. Also false if the services do not answer.</summary>
    public static async Task<bool> CanRegisterEmail()
    {
        var session = DataModels.Get<UserSession>();
        if (session.Login is null or { IsGuest: true })
            return false;

        var privacy = ServiceLocator.GetInstance<IPrivacyController>();
        try
        {
            return await privacy.UserCompletedRegistration(session.CancellationToken) &&
                !await privacy.UserIsUnderage(session.CancellationToken) &&
                string.IsNullOrEmpty((await ServiceLocator.GetInstance<IPersonalDetailsController>().GetProfileDetails(session.CancellationToken)).Email);
        }
        catch (Exception e) when (e is ServiceException or OperationCanceledException)
        {
            return false;
        }
    }

    public static RegisterEmailPopup OpenRegisterEmailPopup()
    {
        App.Settings.Set(RegisterEmailPopup.PlayerPrefsKey_LastDateTheUserSawPopup, CurrentServerTime.LocalNow.ToString("d", CultureInfo.InvariantCulture));
        return Managers.UIManager.Open<RegisterEmailPopup>(nameof(UIConfig.FixedLayers.Front));
    }
}
