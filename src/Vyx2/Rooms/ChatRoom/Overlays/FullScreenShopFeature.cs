using Vyx2.Core;

namespace Vyx2.Rooms;

/// <summary>A shop that replaces the room on the screen while it is open.</summary>
public abstract class FullScreenShopFeature<TPayload> : RoomReplacement, IFeature<TPayload>
{
    private CancellationTokenSource? visit;

    /// <summary>Opens the shop. Does nothing if it is already open or opening.</summary>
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

    /// <summary>Shows the shop until the token is cancelled. Returns false if the shop could not be shown.</summary>
    protected abstract Task<bool> Show(TPayload payload, CancellationToken visitEnded);

    /// <summary>Runs one visit to the shop. If the shop fails to open, the player returns to the room.</summary>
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
