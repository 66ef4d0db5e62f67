namespace Vyx2.Rooms;

/// <summary>The player had a place in a room, but did not get to stand in it.</summary>
public sealed class RoomEntryException(string message) : Exception(message);
