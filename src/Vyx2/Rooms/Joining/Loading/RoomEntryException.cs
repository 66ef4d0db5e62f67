namespace Vyx2.Rooms;

/// <summary>The player had a place in a room, but his avatar did not get into it.</summary>
public sealed class RoomEntryException(string message) : Exception(message);
