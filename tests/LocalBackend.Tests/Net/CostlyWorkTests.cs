using LocalBackend.Net;

namespace LocalBackend.Tests.Net;

public sealed class CostlyWorkTests
{
    [Fact]
    public async Task Little_is_done_at_a_time_and_nothing_on_the_threads_that_serve_all()
    {
        var queue = new CostlyWork();
        var (running, most) = (0, 0);

        await Task.WhenAll(Enumerable.Range(0, 20).Select(_ => queue.Run("anna", Work)));

        Assert.InRange(most, 1, 2);

        bool Work()
        {
            Assert.False(Thread.CurrentThread.IsThreadPoolThread);
            most = Math.Max(most, Interlocked.Increment(ref running));
            Thread.Sleep(5);
            return Interlocked.Decrement(ref running) >= 0;
        }
    }

    [Fact]
    public async Task Nobody_waits_for_all_that_somebody_else_has_sent_before()
    {
        var queue = new CostlyWork();
        using var begin = new ManualResetEventSlim();
        using var end = new ManualResetEventSlim();
        var guesses = Enumerable.Range(0, 20).Select(guess => queue.Run("guesser", () => (guess < 3 ? begin : end).Wait(TimeSpan.FromMinutes(1)))).ToList();

        var others = Task.WhenAll(queue.Run("anna", () => true), queue.Run("berta", () => true));
        begin.Set();

        await others.WaitAsync(TimeSpan.FromSeconds(30));
        end.Set();
        await Task.WhenAll(guesses);
    }
}
