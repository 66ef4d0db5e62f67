/*
 * Checks how work from other threads and timed callbacks reach the frame loop. Each test has its
 * own Runtime and moves time only by calling Step with a number of seconds, so an assert before a
 * step shows that work is waiting and one after it shows what ran. The callbacks write to the
 * shared list of calls, whose order is the result.
 */
namespace Zephra.Tests;

public sealed class DispatcherTests : IDisposable
{
    private readonly Runtime runtime = new();
    private readonly List<string> calls = [];

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void Work_of_other_threads_runs_in_the_next_frame_and_a_failure_stops_none_of_it()
    {
        var log = RecordingLog.Install();
        var dispatcher = new SceneObject("dispatcher").AddComponent<AsyncTaskThreadDispatcher>();
        var second = new SceneObject("second").AddComponent<AsyncTaskThreadDispatcher>();
        var worker = new Thread(() =>
        {
            dispatcher.Invoke(() => calls.Add("first"));
            dispatcher.Invoke(() => throw new InvalidOperationException());
            dispatcher.Invoke(() => calls.Add("last"));
        });
        worker.Start();
        // Join makes sure all three pieces of work are queued, so the empty list shows that Invoke
        // only queued them.
        worker.Join();
        Assert.Empty(calls);

        runtime.Loop.Step(0.1);
        // A second step would show work being done twice.
        runtime.Loop.Step(0.1);

        Assert.Equal(["first", "last"], calls);
        Assert.Single(log.Exceptions);
        Assert.True(second.IsDestroyed);
        Assert.Same(dispatcher, AsyncTaskThreadDispatcher.Instance);
    }

    [Fact]
    public void Work_that_adds_work_has_it_done_in_the_same_frame()
    {
        var dispatcher = EngineMainThreadDispatcher.Instance!;
        dispatcher.Enqueue(() => dispatcher.Enqueue(() => calls.Add("added")));

        runtime.Loop.Step(0.1);

        Assert.Equal(["added"], calls);
    }

    [Fact]
    public void Countdowns_act_once_and_may_start_themselves_again()
    {
        var first = CountDown.Instance!;
        first.StartCounter("replaced", 1f, () => calls.Add("never"));
        first.StartCounter("replaced", 1f, () => calls.Add("replaced"));
        first.StartCounter("overridden", 9f, () => calls.Add("overridden"));
        // Reusing a name replaces the countdown, and the flag makes the replaced callback run at
        // once, before any step.
        first.StartCounter("overridden", 9f, null, triggerOnOverridden: true);
        first.StartCounter("again", 2f, () => first.StartCounter("again", 2f, () => calls.Add("again")));
        Assert.Equal(["overridden"], calls);

        for (var i = 0; i < 10; i++)
            runtime.Loop.Step(1);

        Assert.Equal(["overridden", "replaced", "again"], calls);
        // Ten seconds outlast the longest countdown, 9, so none is left and the component is gone;
        // Instance then gives another.
        Assert.True(first.IsDestroyed);
        Assert.NotSame(first, CountDown.Instance);
    }
}
