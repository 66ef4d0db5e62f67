namespace Zephra.Core;

/// <summary>Checks regularly for changes that are not announced by any event.</summary>
public static class RepeatedWork
{
    /// <summary>The longest time until a player sees that others have changed something he is looking at.</summary>
    public const float SecondsUntilSeen = 5f;

    /// <summary>Starts at once and repeats until it is cancelled. After a failure it tries again at the next turn.</summary>
    public static void Every(float seconds, Func<Task> look, string failure, CancellationToken token) => Repeat(seconds, look, failure, token).Detach(failure);

    private static async Task Repeat(float seconds, Func<Task> look, string failure, CancellationToken token)
    {
        while (true)
        {
            try
            {
                await look();
            }
            catch (ServiceException)
            {
                // The connection may work again at the next turn.
            }
            catch (Exception e) when (e is not OperationCanceledException)
            {
                Report.Exception(e, failure);
            }

            await App.Loop.Seconds(seconds, token);
        }
    }
}
