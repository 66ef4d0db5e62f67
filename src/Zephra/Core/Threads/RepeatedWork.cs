namespace Zephra.Core;

/// <summary>Looks again and again at what nobody tells of.</summary>
public static class RepeatedWork
{
    /// <summary>How late a player may see what others have done to something that he looks at.</summary>
    public const float SecondsUntilSeen = 5f;

    /// <summary>Begins at once and goes on until it is cancelled. What has failed is tried again at the next turn.</summary>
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
                // The connection may come back.
            }
            catch (Exception e) when (e is not OperationCanceledException)
            {
                Report.Exception(e, failure);
            }

            await App.Loop.Seconds(seconds, token);
        }
    }
}
