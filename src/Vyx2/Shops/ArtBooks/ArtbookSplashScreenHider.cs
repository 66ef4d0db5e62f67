using Vyx2.Account;

namespace Vyx2.Shops;

/// <summary>Hides the splash screen of an editor once its shop, its item panel and the desk below the page have loaded.</summary>
public sealed class ArtbookSplashScreenHider
{
    private bool jokerPanelReady;
    private bool shopReady;
    private bool deskReady;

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

    public void OnDeskReady()
    {
        deskReady = true;
        HideWhenReady();
    }

    private void HideWhenReady()
    {
        if (jokerPanelReady && shopReady && deskReady)
            EventBus.Instance.Publish(new VYX2ScreenEvent(VYX2ScreenEventType.HIDE_SPLASH_SCREEN));
    }
}
