using System.Globalization;
using Vyx2.Account;
using Vyx2.Shops;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>Shows the offer for new players once a day, for as long as it holds.</summary>
public sealed class InitialWelcomeOfferHandler : InitialPopupHandlerBase
{
    private const string WelcomeOfferPrefsBaseKey = "WelcomeOfferPrefs";

    private IWelcomePackage? welcomePackage;

    private static string PrefsKey => WelcomeOfferPrefsBaseKey + Current.Profile?.Id;

    private static string Today => CurrentServerTime.LocalNow.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);

    public override async Task<bool> ShouldShow(CancellationToken cancellationToken)
    {
        if (App.Settings.GetText(PrefsKey) == Today)
            return false;

        try
        {
            welcomePackage = await ServiceLocator.GetInstance<IPaymentsController>().GetWelcomePackage(cancellationToken);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Log.Exception(e, "It is not known whether there is a welcome offer");
        }

        return InitialPopupsProcess.ShowWelcomeOffer = welcomePackage is not null;
    }

    public override async Task ShowPopupAsync(CancellationToken token)
    {
        Managers.ViewManager.CloseAll<WelcomeOfferPopupView>(force: false);
        var view = await Managers.ViewManager.OpenTemplateAsync<WelcomeOfferPopupView>("ui_welcome_offer_popup", "Back", token);
        if (view is not null)
        {
            view.ViewModel = ViewModelFactory.Create<WelcomeOfferPopupViewModel>().WithContext(welcomePackage!);
            App.Settings.Set(PrefsKey, Today);
        }

        CloseWith(view);
    }
}
