namespace Zephra.UI;

public static class NoticeScreens
{
    /// <summary>Ends when the player has closed the screen, or at once if the screen could not be opened.</summary>
    public static async Task UntilClosed(this Component? screen, CancellationToken token)
    {
        // A click may close the screen and leave the scene in the same frame; then the notice has ended, and was not interrupted.
        var isTakenAway = false;
        using var end = token.Register(() => isTakenAway = screen.IsAlive());
        await App.Loop.Until(() => !screen.IsAlive() || isTakenAway);
        if (isTakenAway)
            throw new OperationCanceledException(token);
    }
}
