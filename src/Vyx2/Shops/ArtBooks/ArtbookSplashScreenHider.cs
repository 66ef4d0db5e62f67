using Vyx2.Account;

namespace Vyx2.Shops;

/// <summary>Hides the splash screen of an editor once both its shop and its item panel have loaded.</summary>
public sealed class ArtbookSplashScreenHider
{
    private bool jokerPanelReady;
    private bool shopReady;

    public void OnJokerPanelReady()
    {
        jokerPanelReady = true;
        HideWhenReady();
    }

    public void OnShopReady()
    {
        shopReady = true;
        HideWhenReady();
    }

    private void HideWhenReady()
    {
        if (jokerPanelReady && shopReady)
            EventBus.Instance.Publish(new VYX2ScreenEvent(VYX2ScreenEventType.HIDE_SPLASH_SCREEN));
    }
}
