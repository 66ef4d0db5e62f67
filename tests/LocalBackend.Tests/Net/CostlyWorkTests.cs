/*
 * Checks how CostlyWork runs jobs: few at once, off the thread pool, and without one source
 * holding up another. Jobs record or block their own progress, so the tests can observe the order.
 */
using LocalBackend.Net;

namespace LocalBackend.Tests.Net;

public sealed class CostlyWorkTests
{
    [Fact]
    public async Task Little_is_done_at_a_time_and_nothing_on_the_threads_that_serve_all()
    {
        var queue = new CostlyWork(mostWaiting: 20);
        var (running, most) = (0, 0);

        await Task.WhenAll(Enumerable.Range(0, 20).Select(_ => queue.Run("home", "anna", Work)));

        // The lower bound proves that the jobs ran at all.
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
    public async Task Nobody_waits_for_all_the_machines_that_somebody_else_has_invented()
    {
        var queue = new CostlyWork(mostWaiting: 20);
        using var begin = new ManualResetEventSlim();
        using var end = new ManualResetEventSlim();
        // The first three guesses wait for begin, the other 17 for end. Together they fill the 20
        // places, so the next is refused. After begin is set, both school jobs must finish while
        // guesses still wait for end.
        var guesses = Enumerable.Range(0, 20).Select(guess => queue.Run("elsewhere", $"machine {guess}", () => (guess < 3 ? begin : end).Wait(TimeSpan.FromMinutes(1)))).ToList();
        Assert.Equal("tooManyAtOnce", (await Assert.ThrowsAsync<Refusal>(() => queue.Run("elsewhere", "machine 20", () => true))).Message);

        var others = Task.WhenAll(queue.Run("school", "anna", () => true), queue.Run("school", "berta", () => true));
        begin.Set();

        await others.WaitAsync(TimeSpan.FromSeconds(30));
        end.Set();
        await Task.WhenAll(guesses);
    }
}
