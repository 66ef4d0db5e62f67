namespace Vyx2.Account;

/// <summary>Controls the plain loading screen, and passes calls for the two others on to their controllers.</summary>
public sealed class SplashScreenController() : LoadingScreenController<SplashScreenTemplateView>("SplashScreenTemplate"), ISplashScreenController
{
    private static readonly StaticState<SplashScreenController> Current = new(() => new SplashScreenController());

    public static SplashScreenController Instance => Current.Value;

    private static SplashScreenWithNewsController WithNews => SplashScreenWithNewsController.Instance;

    private static FirstTimeSplashScreenController FirstTime => FirstTimeSplashScreenController.Instance;

    /// <summary>
    /// Hides the loading screen with news only after this one is shown. Otherwise the game would be visible between them for a
    /// moment.
    /// </summary>
    public override async Task Show(CancellationToken token)
    {
        if (!IsShown)
            ClearTexts();
        await base.Show(token);
        if (IsShown)
            HideWithNews();
    }

    /// <summary>Only hides the screen and does not destroy it, so that it can cover the next change of scene at once.</summary>
    public override void Hide()
    {
        IsShown = false;
        View?.Hide();
    }

    public void ShowWithNews() => WithNews.Show(CancellationToken.None).Detach("The loading screen with news could not be shown");

    public void HideWithNews() => WithNews.Hide();

    public void ClearNewsData() => WithNews.ClearNewsData();

    public void ShowFirstTime() => FirstTime.Show(CancellationToken.None).Detach("The loading screen for new players could not be shown");

    public void HideFirstTime() => FirstTime.Hide();

    public override void SetStatusText(string text)
    {
        FirstTime.SetStatusText(text);
        WithNews.SetStatusText(text);
        base.SetStatusText(text);
    }

    public override void SetErrorText(string text)
    {
        FirstTime.SetErrorText(text);
        WithNews.SetErrorText(text);
        base.SetErrorText(text);
    }

    public override void SetPercentage(int percent)
    {
        FirstTime.SetPercentage(percent);
        WithNews.SetPercentage(percent);
        base.SetPercentage(percent);
    }

    public void ClearTexts()
    {
        View?.ClearPercentage();
        View?.SetStatusText("");
        View?.SetErrorText("");
    }
}
