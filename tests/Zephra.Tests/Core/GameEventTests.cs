/*
 * Checks two ways of being told of something: a GameEvent that calls listener objects, and
 * registries that bind callbacks to the engine's listener lists and remember them, so that Clear
 * can take them away again.
 */
using Engine.UI;

namespace Zephra.Tests.Core;

public sealed class GameEventTests
{
    [Fact]
    public void A_listener_may_leave_while_it_is_told()
    {
        var told = new List<string>();
        var gameEvent = new GameEvent();
        gameEvent.Register(new Listener(leaver =>
        {
            told.Add("first");
            gameEvent.Unregister(leaver);
        }));
        gameEvent.Register(new Listener(_ => told.Add("second")));

        gameEvent.Raise();
        gameEvent.Raise();

        // Over both raises "second" is expected once, not twice: the first listener's leaving
        // costs the next one a call.
        Assert.Equal(["first", "second"], told);
    }

    [Fact]
    public void A_registry_takes_away_only_what_it_has_bound()
    {
        var (clicked, changed, heard) = (new Listeners(), new Listeners<int>(), new List<string>());
        clicked.Add(() => heard.Add("own"));
        var (clicks, changes) = (new EngineEventRegistry(), new EngineEventRegistry<int>());
        clicks.Register(clicked, () => heard.Add("click"));
        changes.Register(changed, value => heard.Add("change to " + value));
        clicked.Invoke();
        changed.Invoke(3);
        Assert.Equal(["own", "click", "change to 3"], heard);

        clicks.Clear();
        changes.Clear();
        // The callback added directly to clicked isn't known to the registry and survives Clear.
        Assert.Equal((1, 0), (clicked.Count, changed.Count));
    }

    /// <summary>
    /// Passes itself to the callback, which can then unregister it without a variable.
    /// </summary>
    private sealed class Listener(Action<Listener> onRaised) : IGameEventListener
    {
        public void OnEventRaised() => onRaised(this);
    }
}
