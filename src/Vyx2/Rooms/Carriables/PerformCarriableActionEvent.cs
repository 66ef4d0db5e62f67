namespace Vyx2.Rooms;

/// <summary>Requests an action with the item that the player's avatar holds, or with the menu of that item.</summary>
public sealed class PerformCarriableActionEvent(CarriableActionType carriableActionType, PerformCarriableActionPayload? payload = null) : EventBase
{
    public CarriableActionType CarriableActionType { get; } = carriableActionType;

    public PerformCarriableActionPayload? Payload { get; } = payload;
}
