using LocalBackend.Net;

namespace LocalBackend.Tests.Net;

public sealed class CostlyWorkTests
{
    [Fact]
    public async Task Little_is_done_at_a_time_and_nothing_on_the_threads_that_serve_all()
    {
        var queue = new CostlyWork();
        var (running, most) = (0, 0);

        await Task.WhenAll(Enumerable.Range(0, 20).Select(_ => queue.Run(Work)));

        Assert.InRange(most, 1, 2);

        bool Work()
        {
            Assert.False(Thread.CurrentThread.IsThreadPoolThread);
            most = Math.Max(most, Interlocked.Increment(ref running));
            Thread.Sleep(5);
            return Interlocked.Decrement(ref running) >= 0;
        }
    }
}
