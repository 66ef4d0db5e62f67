using Vyx2.Shops;
using Vyx2.Startup;
using Vyx2.UI;
using Zephra.Analytics;

namespace Vyx2.Rooms;

/// <summary>A shop that takes the place of the room while it is open, and that analytics does not follow.</summary>
public abstract class FullScreenShopFeature<TPayload> : IFeature<TPayload>, IChatroomOverlayFeature
{
    private CancellationTokenSource? visit;

    public event Action<IFeature>? Closed;

    public bool HasAnalyticsPayload => false;

    public AnalyticsPayload AnalyticsPayload => throw new NotSupportedException();

    public bool HasAnalyticsPath => false;

    public bool ShouldClosePath => true;

    public string AnalyticsPathName => throw new NotSupportedException();

    public bool RequiresCameraClearing => false;

    public bool RequresUISwitch => true;

    public bool CausesDisconnect => true;

    public void Open() => throw new NotSupportedException($"{GetType().Name} needs its payload.");

    /// <summary>Does nothing while the shop is open or on its way.</summary>
    public void Open(TPayload parameter)
    {
        if (visit is not null)
            return;

        Managers.ViewManager.CloseAll<WelcomeOfferButtonView>(force: false);
        Visit(parameter, (visit = new CancellationTokenSource()).Token).Detach($"{GetType().Name} did not open");
    }

    public void Close()
    {
        if (visit is not { } ended)
            return;

        visit = null;
        ended.Cancel();
        if (App.Lifecycle.IsQuitting)
            return;

        EventBus.Instance.Publish(new VYX2ScreenEvent(VYX2ScreenEventType.TRY_SHOW_WELCOME_OFFER_BUTTON));
        Closed?.Invoke(this);
    }

    /// <summary>Puts the shop on the screen until the token is cancelled. False where it could not be shown.</summary>
    protected abstract Task<bool> Show(TPayload payload, CancellationToken visitEnded);

    /// <summary>The room comes back for a shop that fails to open.</summary>
    private async Task Visit(TPayload payload, CancellationToken visitEnded)
    {
        var isShown = false;
        try
        {
            isShown = await Show(payload, visitEnded);
        }
        finally
        {
            if (!isShown && !visitEnded.IsCancellationRequested)
                Close();
        }
    }
}
