/*
 * Carries out each VYX2ScreenEvent: one type opens the button of the welcome offer, the others
 * show or hide loading screens through the splash controller. The only state kept between events
 * is showingFirstTime, which makes requests for the plain screen do nothing while the one for new
 * players is up. Showing a screen and opening the button are not awaited, so Execute can return
 * before they are finished.
 */
using Vyx2.Hud;
using Vyx2.Shops;
using Zephra.UI;

namespace Vyx2.Account;

public sealed class Vyx2ScreenEventHandler(IViewManager viewManager) : IEventHandler<VYX2ScreenEvent>
{
    /// <summary>
    /// Cleared only by HIDE_FIRST_TIME_LOADING_SCREEN; the other events that hide screens leave it
    /// set.
    /// </summary>
    private bool showingFirstTime;

    private static ISplashScreenController Splash => ServiceLocator.GetInstance<ISplashScreenController>();

    public void Execute(VYX2ScreenEvent e)
    {
        switch (e.Type)
        {
            case VYX2ScreenEventType.SHOW_SPLASH_SCREEN when showingFirstTime:
                break;
            case VYX2ScreenEventType.SHOW_SPLASH_SCREEN:
                // The screen with news is not hidden here, because the controller does that itself
                // once the plain one covers it.
                Splash.Show(CancellationToken.None).Detach("The loading screen could not be shown");
                break;
            case VYX2ScreenEventType.HIDE_SPLASH_SCREEN:
                Splash.Hide();
                Splash.HideWithNews();
                break;
            case VYX2ScreenEventType.TRY_SHOW_WELCOME_OFFER_BUTTON:
                TryShowWelcomeOfferButton().Detach("The welcome offer could not be shown");
                break;
            // Not held back by showingFirstTime, unlike the plain screen.
            case VYX2ScreenEventType.SHOW_SPLASH_SCREEN_WITH_NEWS:
                Splash.Hide();
                Splash.ShowWithNews();
                break;
            case VYX2ScreenEventType.HIDE_SPLASH_SCREEN_AND_NEWS:
                Splash.HideWithNews();
                Splash.Hide();
                break;
            case VYX2ScreenEventType.SHOW_FIRST_TIME_LOADING_SCREEN:
                showingFirstTime = true;
                Splash.HideWithNews();
                Splash.Hide();
                Splash.ShowFirstTime();
                break;
            case VYX2ScreenEventType.HIDE_FIRST_TIME_LOADING_SCREEN:
                showingFirstTime = false;
                Splash.HideFirstTime();
                break;
            case VYX2ScreenEventType.CLOSE_SPLASH_SCREEN:
                Splash.Close();
                Splash.HideWithNews();
                break;
            default:
                Report.Error($"{nameof(Vyx2ScreenEventHandler)} - Unhandled type: {e.Type}");
                break;
        }
    }

    private async Task TryShowWelcomeOfferButton()
    {
        if (await WelcomeOfferUtils.FindPackage(CancellationToken.None) is not { } package)
            return;

        // Filled through the out argument of the check below, so it is of use only after that
        // wait.
        RectTransform? corner = null;
        await App.Loop.Until(() => PersistentUIManager.Instance.PersistentUiIsReady(PersistentUIType.MainUITopLeft, out corner));
        // Comes before the opening, so that a repeated event does not simply add a second button.
        viewManager.CloseAll<WelcomeOfferButtonView>(force: false);
        var view = await viewManager.OpenTemplateAsync<WelcomeOfferButtonView>("ui_welcome_offer_button", corner, CancellationToken.None);
        if (view is not null)
            view.ViewModel = ViewModelFactory.Create<WelcomeOfferButtonViewModel>().WithContext(package);
    }
}
