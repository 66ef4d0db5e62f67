using Engine.UI;

namespace Zephra.Core;

/// <summary>Passes an event of the content on to an object of a scene, while that is active.</summary>
public sealed class GameEventListener : Component, IGameEventListener
{
    [Authored]
    private GameEvent GameEvent { get; set; } = null!;

    public Listeners EngineEvent { get; } = new();

    public void OnEventRaised() => EngineEvent.Invoke();

    protected override void OnEnabled() => GameEvent.Register(this);

    protected override void OnDisabled() => GameEvent.Unregister(this);
}
