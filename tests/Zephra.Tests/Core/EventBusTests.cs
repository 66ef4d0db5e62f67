/*
 * Checks the order in which EventBus runs handlers and callbacks, and where a failure ends up. The
 * bus creates the handler classes itself, so they can't reach a test's fields and write to a
 * static list instead, which the constructor empties before each test. Handlers run before
 * callbacks, and a nested Publish first works off the handlers still waiting.
 */
namespace Zephra.Tests;

public sealed class EventBusTests : IDisposable
{
    private static readonly List<string> Calls = [];
    private readonly Runtime runtime = new();
    private readonly EventBus bus = new(new Injector());

    public EventBusTests() => Calls.Clear();

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void A_nested_event_comes_after_the_waiting_handlers_and_before_the_outer_callbacks()
    {
        bus.Subscribe<Nesting>();
        bus.Subscribe<Second>();
        bus.Subscribe<OfInner>();
        bus.BindToEvent<Outer>(_ => Calls.Add("outer callback"));
        bus.BindToEvent<Inner>(_ => Calls.Add("inner callback"));

        // Nesting publishes Inner while Second still waits, so Second runs first, then the
        // receivers of Inner, and only then does Nesting go on.
        bus.Publish(new Outer());

        Assert.Equal(["nesting", "second", "inner", "inner callback", "nesting goes on", "outer callback"], Calls);
    }

    [Fact]
    public void A_failing_receiver_keeps_nobody_else_from_the_event_and_leaves_nothing_behind()
    {
        bus.Subscribe<Failing>();
        bus.Subscribe<Second>();

        // Failing comes first, yet Second still runs before the exception reaches the publisher.
        Assert.Throws<InvalidOperationException>(() => bus.Publish(new Outer()));
        Assert.Equal(["second"], Calls);

        bus.Subscribe<OfInner>();
        bus.Publish(new Inner());
        Assert.Equal(["second", "inner"], Calls);
    }

    [Fact]
    public void A_failure_is_told_to_the_publisher_of_its_event_and_not_to_one_who_publishes_meanwhile()
    {
        bus.Subscribe<Nesting>();
        bus.Subscribe<Failing>();
        bus.BindToEvent<Inner>(_ => Calls.Add("inner callback"));
        bus.BindToEvent<Outer>(_ => Calls.Add("outer callback"));

        // Failing runs inside Nesting's own Publish, but that call returns normally; the outer one
        // throws, and the outer callback is left out.
        Assert.Throws<InvalidOperationException>(() => bus.Publish(new Outer()));

        Assert.Equal(["nesting", "inner callback", "nesting goes on"], Calls);
    }

    [Fact]
    public void Receivers_are_found_by_exact_type_and_removed_one_by_one()
    {
        void Count(Inner e) => Calls.Add("counted");
        bus.BindToEvent<Inner>(Count);
        bus.BindToEvent<Inner>(Count);
        // Bound twice and unbound once, Count remains bound once.
        bus.UnbindFromEvent<Inner>(Count);
        // Failing was not subscribed here, and OfInner is added all the same.
        bus.OverrideEventHandler<Failing, OfInner>();

        bus.Publish(new DerivedInner());
        Assert.Empty(Calls);
        bus.Publish(new Inner());
        Assert.Equal(["inner", "counted"], Calls);
    }

    private class Inner : EventBase;

    private sealed class DerivedInner : Inner;

    private sealed class Outer : EventBase;

    private sealed class Nesting(IInjector injector) : IEventHandler<Outer>
    {
        public void Execute(Outer e)
        {
            Assert.NotNull(injector);
            Calls.Add("nesting");
            EventBus.Instance.Publish(new Inner());
            Calls.Add("nesting goes on");
        }
    }

    private sealed class Second : IEventHandler<Outer>
    {
        public void Execute(Outer e) => Calls.Add("second");
    }

    private sealed class Failing : IEventHandler<Outer>
    {
        public void Execute(Outer e) => throw new InvalidOperationException();
    }

    private sealed class OfInner : IEventHandler<Inner>
    {
        public void Execute(Inner e) => Calls.Add("inner");
    }
}
