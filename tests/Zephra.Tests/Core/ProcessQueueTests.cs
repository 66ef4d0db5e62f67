/*
 * Drives ProcessQueue, which runs steps one after another, and ProcessLoadableCollection, which
 * starts its entries together. The nested Step and Loadable expose the protected Done and Failed,
 * so a test decides when a piece of work ends or fails. What happens is written to the shared
 * calls list, whose order is the main thing checked.
 */
namespace Zephra.Tests;

public sealed class ProcessQueueTests
{
    private readonly List<string> calls = [];

    [Fact]
    public void Steps_run_in_order_and_the_progress_counts_what_has_ended()
    {
        using var queue = new ProcessQueue();
        var steps = Enumerable.Range(1, 4).Select(number => new Step($"{number}", calls)).ToArray();
        foreach (var step in steps)
            queue.Enqueue(step);
        Assert.Equal(0f, queue.GetPercent());

        queue.Run(_ => calls.Add("success"), _ => calls.Add("failure"));
        steps[0].End();
        steps[1].Advance(0.5f);
        // One step has ended and the second is half done: (1 + 0.5) / 4 = 0.375.
        Assert.Equal(0.375f, queue.GetPercent());

        // Prepended while step 2 is running, so it waits for that step and then goes ahead of step
        // 3.
        queue.Prepend(new Step("between", calls) { EndsAtOnce = true });
        steps[1].End();
        // The second end of the same step must be ignored. By now step 3 is running, and it would
        // otherwise be passed over before it had ended.
        steps[1].End();
        steps[2].End();
        Assert.False(queue.IsCompleted());
        steps[3].End();

        Assert.Equal(["1", "2", "between", "3", "4", "success"], calls);
        Assert.Equal(1f, queue.GetPercent());
    }

    [Fact]
    public void A_failed_step_stops_the_queue_and_stays_its_current_one()
    {
        using var queue = new ProcessQueue();
        var failing = new Step("failing", calls);
        queue.Enqueue(new Step("first", calls) { EndsAtOnce = true });
        queue.Enqueue(failing);
        queue.Enqueue(new Step("never", calls));

        queue.Run(_ => calls.Add("success"), _ => calls.Add("failure"));
        failing.Fail();
        // An end that follows the failure must not start the next step or report success.
        failing.End();

        Assert.Equal(["first", "failing", "failure"], calls);
        Assert.Same(failing, queue.GetCurrent());
        Assert.True(queue.Failed);
    }

    [Fact]
    public void What_reports_after_the_queue_was_disposed_is_not_heard()
    {
        var queue = new ProcessQueue();
        var step = new Step("step", calls);
        var loads = new ProcessLoadableCollection();
        var loadable = new Loadable();
        loads.Append(loadable);
        queue.Enqueue(step);
        queue.Run(_ => calls.Add("success"), _ => calls.Add("failure"));
        // Both are now running and waiting, so each still has a callback that could be called
        // after Dispose.
        loads.Execute(_ => calls.Add("loaded"), _ => calls.Add("more"), _ => calls.Add("not loaded"));

        queue.Dispose();
        loads.Dispose();
        step.End();
        loadable.End();

        // Only the entry that the step made when it started is there; the later ends reach no
        // callback.
        Assert.Equal(["step"], calls);
    }

    [Fact]
    public void A_collection_loads_all_at_once_and_reports_its_first_failure_once()
    {
        var collection = new ProcessLoadableCollection();
        Loadable[] entries = [new(), new(), new()];
        // The first entry is appended twice but counts once, as the progress in thirds shows.
        foreach (var entry in entries.Append(entries[0]))
            collection.Append(entry);
        // The second callback runs as entries end and notes the progress at that moment.
        collection.Execute(_ => calls.Add("loaded"), _ => calls.Add($"{collection.GetPercent():0.0}"), _ => calls.Add("failure"));

        entries[2].End();
        entries[1].Fail();
        entries[0].End();
        entries[1].End();

        // Entry 2 ends (1/3), entry 1 fails, entry 0 ends (2/3), and entry 1 ends after all (3/3).
        // Progress goes on after the failure, but success is not reported any more.
        Assert.Equal(["0.3", "failure", "0.7", "1.0"], calls);
    }

    private sealed class Step(string name, List<string> calls) : ProcessEnqueueable
    {
        private float percent;

        public bool EndsAtOnce { get; init; }

        public void Advance(float percent)
        {
            this.percent = percent;
            Updated();
        }

        public void End() => Done();

        public void Fail() => Failed();

        public override float GetPercent() => percent;

        public override string GetDescription() => name;

        /// <summary>
        /// Notes the name before a possible Done, because Done may start the next step at once and
        /// the order in calls would be wrong.
        /// </summary>
        protected override void OnExecute()
        {
            calls.Add(name);
            if (EndsAtOnce)
                Done();
        }
    }

    private sealed class Loadable : LoadableBase
    {
        public void End() => Done();

        public void Fail() => Failed();

        /// <summary>
        /// Does nothing, so the entry stays in loading until the test calls End or Fail.
        /// </summary>
        protected override void OnLoad()
        {
        }
    }
}
