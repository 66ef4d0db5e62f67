namespace Vyx2.Rooms;

/// <summary>What a room is built from. The names are sent to the server.</summary>
public enum LoadMode
{
    /// <summary>A room that is part of the game.</summary>
    Asset = 0,

    /// <summary>A room made by a player, such as his home.</summary>
    UGC = 1,
}
