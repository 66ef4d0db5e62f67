/*
 * Checks the queue that ManagedQuillfenService puts in front of another service. Sender plays that
 * service: Answer decides per event whether it takes it (1), refuses it (0) or throws, and Seen
 * lists each attempt in order.
 */
using Zephra.Analytics;

namespace Zephra.Tests;

public sealed class ManagedQuillfenServiceTests : IDisposable
{
    private readonly AnalyticsFixture analytics = new();
    private readonly Sender sender = new();
    private readonly ManagedQuillfenService queue;

    public ManagedQuillfenServiceTests() => queue = new ManagedQuillfenService(sender);

    public void Dispose()
    {
        queue.Dispose();
        // The second call checks that disposing twice does no harm.
        queue.Dispose();
        analytics.Dispose();
    }

    [Fact]
    public void A_service_that_fails_is_left_alone_for_half_a_minute_while_events_collect()
    {
        Assert.Equal(1, Send("taken"));

        sender.Answer = _ => 0;
        for (var i = 0; i < 25; i++)
            Assert.Equal(0, Send("waits " + i));
        var attempts = sender.Seen.Count;
        // Includes "taken", so only two or three of the 25 failing sends got through to the
        // service.
        Assert.InRange(attempts, 3, 4);

        sender.Answer = _ => 1;
        analytics.Wait(31);
        // The queue holds 20 events and keeps the oldest: "waits 0" to "waits 19" go out, while
        // the later ones and "no room" are lost.
        Assert.Equal(20, Send("no room"));
        Assert.Equal(Enumerable.Range(0, 20).Select(i => "waits " + i), sender.Seen.Skip(attempts));
    }

    [Fact]
    public void An_event_that_no_service_can_take_does_not_hold_up_the_next()
    {
        // A ServiceException discards the event for good and counts as done; an IOException keeps
        // it, so "good" is seen twice.
        sender.Answer = name => name == "broken" ? throw new ServiceException("no endpoint") : throw new IOException("offline");
        Assert.Equal(1, Send("broken"));
        Assert.Equal(0, Send("good"));
        sender.Answer = _ => 1;

        Assert.Equal(2, Send("next"));
        Assert.Equal(["broken", "good", "good", "next"], sender.Seen);
        Assert.StartsWith("Discarding broken quillfen event", analytics.Log.Contexts[0], StringComparison.Ordinal);
        Assert.StartsWith("Failed to send quillfen event", analytics.Log.Contexts[1], StringComparison.Ordinal);
    }

    private int Send(string entity) => Finish(queue.SendEvent(new EntityActionEvent(entity, "test")));

    private sealed class Sender : IQuillfenService
    {
        public Func<string, int> Answer { get; set; } = _ => 1;

        public List<string> Seen { get; } = [];

        public async Task<int> SendEvent(QuillfenBaseEvent quillfenEvent, CancellationToken ct)
        {
            await Task.CompletedTask;
            var entity = ((EntityActionEvent)quillfenEvent).Entity!;
            Seen.Add(entity);
            return Answer(entity);
        }
    }
}
