using Engine.UI;

namespace Zephra.Core;

/// <summary>Forwards an event asset to an object of a scene while that object is active.</summary>
public sealed class GameEventListener : Component, IGameEventListener
{
    [Authored]
    private GameEvent GameEvent { get; set; } = null!;

    public Listeners EngineEvent { get; } = new();

    public void OnEventRaised() => EngineEvent.Invoke();

    protected override void OnEnabled() => GameEvent.Register(this);

    protected override void OnDisabled() => GameEvent.Unregister(this);
}
