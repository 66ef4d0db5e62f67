/*
 * Compares the cost of an event by three routes: a direct call of the handler, a publish from
 * outside, and a publish from within another handler. Each route handles 10,000 events a round,
 * which Nanoseconds divides out again. All three create a new Event each time, so that cost is
 * common to them.
 */
using Engine;
using Zephra.Core;

namespace Benchmarks;

/// <summary>An event on its way to one handler, beside a plain call; published from outside and from inside a handler.</summary>
internal static class EventBenchmark
{
    private const int Events = 10_000;

    private static int handled;

    public static void Run()
    {
        using var runtime = new Runtime();
        var bus = new EventBus(new Injector());
        bus.Subscribe<Handler>();
        bus.Subscribe<OuterHandler>();

        var handler = new Handler();
        var times = Stopwatches.Compare(
            200,
            () => Repeat(() => handler.Execute(new Event())),
            () => Repeat(() => bus.Publish(new Event())),
            () => bus.Publish(new OuterEvent()));

        Console.WriteLine(
            $"events: {Nanoseconds(times[1]):0} ns to one handler, {Nanoseconds(times[2]):0} ns from inside a handler, " +
            $"{Nanoseconds(times[0]):0} ns as a plain call");
    }

    private static void Repeat(Action work)
    {
        for (var i = 0; i < Events; i++)
            work();
    }

    /// <summary>
    /// A round of 2 ms gives 2 * 1e6 / 10,000 = 200 ns for an event.
    /// </summary>
    private static double Nanoseconds(double milliseconds) => milliseconds * 1e6 / Events;

    private sealed class Event : EventBase;

    private sealed class OuterEvent : EventBase;

    private sealed class Handler : IEventHandler<Event>
    {
        public void Execute(Event e) => handled++;
    }

    private sealed class OuterHandler : IEventHandler<OuterEvent>
    {
        public void Execute(OuterEvent e) => Repeat(() => EventBus.Instance.Publish(new Event()));
    }
}
