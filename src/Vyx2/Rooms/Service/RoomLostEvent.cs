namespace Vyx2.Rooms;

/// <summary>Published when the connection to the player's room or game has ended without his wish.</summary>
public sealed class RoomLostEvent : EventBase;
