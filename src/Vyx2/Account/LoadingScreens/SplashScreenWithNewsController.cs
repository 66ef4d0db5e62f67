/*
 * Shows the loading screen with news and leaves fetching, clearing and display of the news to its
 * view; without a view the news calls do nothing.
 */
namespace Vyx2.Account;

/// <summary>The loading screen that is shown while a player signs in.</summary>
public sealed class SplashScreenWithNewsController() : LoadingScreenController<SplashScreenWithNewsView>("SplashScreenWithNewsTemplate")
{
    private static readonly StaticState<SplashScreenWithNewsController> Current = new(() => new SplashScreenWithNewsController());

    public static SplashScreenWithNewsController Instance => Current.Value;

    public override async Task Show(CancellationToken token)
    {
        // Awaited first, because ShowNewsState has no effect while there is no view.
        await base.Show(token);
        ShowNewsState(true);
    }

    public void ShowNewsState(bool isEnabled) => View?.ShowNewsState(isEnabled);

    public void FetchNewsData() => View?.SetupNewsData();

    public void ClearNewsData() => View?.ClearNewsData();
}
