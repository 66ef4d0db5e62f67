namespace Vyx2.Rooms;

/// <summary>How a tile can be used for the object of the last search.</summary>
public enum ConnectedTileType
{
    Unavailable = 0,

    /// <summary>The object can be placed with its corner here. The corner is the one with the lowest x and z.</summary>
    Placement = 1,

    /// <summary>The object can cover this tile, but only if its corner is on another one.</summary>
    Display = 2,
}
