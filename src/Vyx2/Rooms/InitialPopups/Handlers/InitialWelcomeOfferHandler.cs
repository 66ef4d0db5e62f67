/*
 * Looks for a welcome package and shows it in a popup, with the days of showing stored per
 * profile. ShouldShow finds the package that ShowPopupAsync hands to the view, so it must run
 * first. Greet also writes its result to InitialPopupsProcess, where the reward centre's handler
 * reads it later in the queue.
 */
using System.Globalization;
using Vyx2.Account;
using Vyx2.Shops;
using Zephra.Account;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>
/// Shows the offer for new players once a day on at most three days, and only after they have begun to walk around in this session.
/// </summary>
public sealed class InitialWelcomeOfferHandler : InitialPopupHandlerBase
{
    private const string WelcomeOfferPrefsBaseKey = "WelcomeOfferPrefs";
    private const int MostDays = 3;

    /// <summary>
    /// The wait begins when the handler is created, so a walk during earlier popups counts even if
    /// the player stands still when this one has its turn.
    /// </summary>
    private readonly Task firstStep = App.Loop.Until(
        static () => CurrentMultiplayerChatRoom.Value?.GetMyAvatarController() is { IsWalking: true }, DataModels.Get<UserSession>().CancellationToken);

    private IWelcomePackage? welcomePackage;

    protected override bool IsTimely => firstStep.IsCompletedSuccessfully;

    private static string PrefsKey => WelcomeOfferPrefsBaseKey + Current.Profile?.Id;

    private static string Today => CurrentServerTime.LocalNow.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);

    /// <summary>The days on which the player has seen the offer.</summary>
    private static string[] Days => App.Settings.GetText(PrefsKey).Split(' ', StringSplitOptions.RemoveEmptyEntries);

    public override async Task<bool> Greet(CancellationToken token) => InitialPopupsProcess.ShowWelcomeOffer = await base.Greet(token);

    public override async Task<bool> ShouldShow(CancellationToken cancellationToken)
    {
        var days = Days;
        // Two stored days without today let the offer through, a third stored day ends it.
        if (days.Length >= MostDays || days.Contains(Today))
            return false;

        // A failed search leaves the field unchanged: null at the first call, but the package
        // found earlier if only the repeated check in Greet fails.
        try
        {
            welcomePackage = await WelcomeOfferUtils.FindPackage(cancellationToken);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Log.Exception(e, "It is not known whether there is a welcome offer");
        }

        return welcomePackage is not null;
    }

    public override async Task ShowPopupAsync(CancellationToken token)
    {
        Managers.ViewManager.CloseAll<WelcomeOfferPopupView>(force: false);
        var view = await Managers.ViewManager.OpenTemplateAsync<WelcomeOfferPopupView>("ui_welcome_offer_popup", "Back", token);
        // The day is stored only if the view has opened, so a failed attempt does not use up one
        // of the days.
        if (view is not null)
        {
            view.ViewModel = ViewModelFactory.Create<WelcomeOfferPopupViewModel>().WithContext(welcomePackage!);
            App.Settings.Set(PrefsKey, string.Join(' ', Days.Append(Today)));
        }

        CloseWith(view);
    }
}
