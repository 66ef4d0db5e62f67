using Vyx2.Account;

namespace Vyx2.Shops;

/// <summary>Hides the splash screen of an editor once its document, the desk below it, the shop and the item panel have loaded.</summary>
public sealed class ArtbookSplashScreenHider
{
    private bool jokerPanelReady;
    private bool shopReady;
    private bool deskReady;
    private bool documentReady;

    public void OnJokerPanelReady() => Arrive(ref jokerPanelReady);

    public void OnShopReady() => Arrive(ref shopReady);

    public void OnDeskReady() => Arrive(ref deskReady);

    public void OnDocumentReady() => Arrive(ref documentReady);

    private void Arrive(ref bool isReady)
    {
        isReady = true;
        if (!jokerPanelReady || !shopReady || !deskReady || !documentReady)
            return;

        EventBus.Instance.Publish(new VYX2ScreenEvent(VYX2ScreenEventType.HIDE_SPLASH_SCREEN));
        App.Lifecycle.MarkReady();
    }
}
