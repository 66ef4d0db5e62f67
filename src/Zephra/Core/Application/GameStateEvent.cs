namespace Zephra.Core;

/// <summary>Something is possible from now on, or no longer.</summary>
public sealed class GameStateEvent(GameStateEventType type, IGameStatePayload? payload) : EventBase
{
    public GameStateEventType Type { get; } = type;

    public IGameStatePayload? Payload { get; } = payload;
}
