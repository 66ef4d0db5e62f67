namespace Vyx2.Rooms;

/// <summary>What a room is built from. The names are those on the wire.</summary>
public enum LoadMode
{
    /// <summary>A room that comes with the game.</summary>
    Asset = 0,

    /// <summary>A player's creation, such as his home.</summary>
    UGC = 1,
}
