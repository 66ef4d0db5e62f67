namespace Vyx2.Hud;

/// <summary>A notice that waits for its turn.</summary>
internal sealed class Notice(NoticeRule rule, int order, Func<CancellationToken, Task<bool>> isWanted, Func<CancellationToken, Task> show, CancellationToken session)
{
    private readonly TaskCompletionSource<bool> end = new();
    private bool wasShown;

    public NoticeRule Rule => rule;

    public int Order => order;

    /// <summary>Cancelled when the player logs out.</summary>
    public CancellationToken Session => session;

    /// <summary>Completes when the notice is over. True if it was shown.</summary>
    public Task<bool> End => end.Task;

    /// <summary>Asks whether the notice should still be shown. If a service does not answer, it is left out this time.</summary>
    public async Task<bool> IsWanted()
    {
        try
        {
            return await isWanted(session);
        }
        catch (Exception e) when (e is ServiceException or OperationCanceledException)
        {
            return false;
        }
    }

    public Task Show(CancellationToken token)
    {
        wasShown = true;
        return show(token);
    }

    public void Finish() => end.TrySetResult(wasShown);

    public void Fail(Exception e) => end.TrySetException(e);
}
