/*
 * Checks the stores that keep values under a type as key: the global manager laid over an earlier
 * one, contexts with parents, and the pool of event contexts. Slot has no content and serves
 * purely as a key. A Runtime surrounds each test and is disposed after it.
 */
using Vyx2.Core;

namespace Vyx2.Tests;

public sealed class GlobalValuesTests : IDisposable
{
    private readonly Runtime runtime = new();

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void The_games_values_leave_those_of_the_framework_alone_and_still_find_them()
    {
        var earlier = new ZephraGlobalValuesManager();
        earlier.Set<string>("before");
        var manager = new VYX2GlobalValuesManager(earlier);

        manager.Set<string>("after");
        manager.Set<Slot>("basket");
        manager.Set<int>(7);

        // Get with one type still reads the framework's value, while Get with key and value type
        // finds the one set through the new manager.
        Assert.Equal(("before", "after"), (manager.Get<string>(), manager.Get<string, string>()));
        Assert.Equal("basket", manager.Get<Slot, object>());
        // The 7 set above is not visible to the one-type Get, which answers with the default of
        // int.
        Assert.Equal(0, manager.Get<int>());
        Assert.Null(earlier.Get<Slot, object>());
        // The stored value is a string, and asking for it as another type throws instead of giving
        // null.
        Assert.Throws<InvalidCastException>(() => manager.Get<Slot, Version>());
    }

    [Fact]
    public void A_context_asks_its_parent_only_for_what_it_does_not_have()
    {
        var parent = new WendleContext("parent", addToMainContexts: true).Set<Slot>("theirs");
        var child = new WendleContext("child", addToMainContexts: false) { ParentContext = parent };
        Assert.Equal("theirs", child.Get<Slot, string>());

        child.Set<Slot>(null);
        // A stored null counts as a value, so the parent's "theirs" no longer shows through.
        Assert.Null(child.Get<Slot, string>());

        child.CloneValues(parent).Set<Slot>("shared");
        // A value set on what CloneValues returns is seen by the parent too, so the values are
        // shared and not copied.
        Assert.Equal("shared", parent.Get<Slot, string>());
        Assert.Equal((parent, null), (WendleContexts.TryGetContextByName("parent"), WendleContexts.TryGetContextByName("child")));
    }

    [Fact]
    public void The_context_of_an_event_is_used_again()
    {
        var first = EventContext.GetChamberedContext();
        EventContext.ReturnToPool(first);

        // The returned context is not handed out at once: another one comes first, and the
        // returned one waits in Ready.
        Assert.Equal(("First Event Context", "An Event Context"), (first.Label, EventContext.GetChamberedContext().Label));
        Assert.Same(first, EventContext.Ready);
    }

    private sealed class Slot;
}
