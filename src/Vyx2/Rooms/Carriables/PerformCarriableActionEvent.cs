namespace Vyx2.Rooms;

/// <summary>Asks for something to be done with what the player's avatar holds, or with its menu.</summary>
public sealed class PerformCarriableActionEvent(CarriableActionType carriableActionType, PerformCarriableActionPayload? payload = null) : EventBase
{
    public CarriableActionType CarriableActionType { get; } = carriableActionType;

    public PerformCarriableActionPayload? Payload { get; } = payload;
}
