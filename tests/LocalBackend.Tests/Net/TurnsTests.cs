/*
 * Shows how Turns shares out work by caller: calls under one name run one after another and have
 * to pause after taking much time, while a call under another name goes through meanwhile.
 */
using LocalBackend.Net;

namespace LocalBackend.Tests.Net;

public sealed class TurnsTests
{
    [Fact]
    public async Task Who_sends_many_calls_at_once_has_one_of_them_worked_on()
    {
        var turns = new Turns();
        using var end = new ManualResetEventSlim();
        var first = Task.Run(() => turns.Run("greedy", begin => Work(begin, end.Wait)));
        // Gives the first call time to begin and hold its turn; otherwise the second could
        // overtake it and already be complete below.
        await Task.Delay(50);

        var second = turns.Run("greedy", begin => Work(begin, () => { }));
        Assert.True(await turns.Run("another", begin => Work(begin, () => { })));
        Assert.False(second.IsCompleted);

        end.Set();
        Assert.True(await first && await second);
    }

    [Fact]
    public async Task Who_has_taken_much_time_waits_and_nobody_else_does()
    {
        var turns = new Turns(burst: 0.05, longestPause: 1);
        // 100 ms of work overdraws the burst of 0.05, so the next greedy call must wait.
        await turns.Run("greedy", begin => Work(begin, () => Thread.Sleep(100)));

        var next = turns.Run("greedy", begin => Work(begin, () => { }));

        Assert.True(await turns.Run("another", begin => Work(begin, () => { })));
        Assert.False(next.IsCompleted);
        Assert.True(await next);
    }

    /// <summary>
    /// Calls begin before the work itself, and returns true so that a test can see the call went
    /// through.
    /// </summary>
    private static bool Work(Action begin, Action work)
    {
        begin();
        work();
        return true;
    }
}
