namespace Zephra.Core;

/// <summary>Something has become possible for the player, or is no longer possible.</summary>
public sealed class GameStateEvent(GameStateEventType type, IGameStatePayload? payload) : EventBase
{
    public GameStateEventType Type { get; } = type;

    public IGameStatePayload? Payload { get; } = payload;
}
