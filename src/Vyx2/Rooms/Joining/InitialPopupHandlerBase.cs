namespace Vyx2.Rooms;

/// <summary>One of the popups that greet a player in his first room, one after another.</summary>
public abstract class InitialPopupHandlerBase
{
    public event Action? Closed;

    public abstract Task<bool> ShouldShow(CancellationToken cancellationToken);

    public abstract Task ShowPopupAsync(CancellationToken token);

    protected void RaiseClosed() => Closed?.Invoke();
}
