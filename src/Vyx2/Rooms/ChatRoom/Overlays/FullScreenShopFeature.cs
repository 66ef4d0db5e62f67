using Vyx2.Core;

namespace Vyx2.Rooms;

/// <summary>A shop that takes the place of the room while it is open.</summary>
public abstract class FullScreenShopFeature<TPayload> : RoomReplacement, IFeature<TPayload>
{
    private CancellationTokenSource? visit;

    /// <summary>Does nothing while the shop is open or on its way.</summary>
    public void Open(TPayload parameter)
    {
        if (visit is not null)
            return;

        Visit(parameter, (visit = new CancellationTokenSource()).Token).Detach($"{GetType().Name} did not open");
    }

    public override void Close()
    {
        if (visit is not { } ended)
            return;

        visit = null;
        ended.Cancel();
        if (!App.Lifecycle.IsQuitting)
            ReportClosed();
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
