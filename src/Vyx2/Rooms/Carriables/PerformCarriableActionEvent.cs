namespace Vyx2.Rooms;

public enum CarriableActionType
{
    Equip = 0,
    Unequip = 1,
    Interact = 2,
    Drop = 3,
    Give = 4,
    Show = 5,
    Hide = 6,
    Cancel = 7,
}

/// <summary>Asks for something to be done with what the player's avatar holds, or with its menu.</summary>
public sealed class PerformCarriableActionEvent(CarriableActionType carriableActionType, PerformCarriableActionPayload? payload = null) : EventBase
{
    public CarriableActionType CarriableActionType { get; } = carriableActionType;

    public PerformCarriableActionPayload? Payload { get; } = payload;
}
