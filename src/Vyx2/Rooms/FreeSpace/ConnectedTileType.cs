namespace Vyx2.Rooms;

/// <summary>What the last search made of a tile.</summary>
public enum ConnectedTileType
{
    Unavailable = 0,

    /// <summary>The object fits with its corner of the lowest x and z here.</summary>
    Placement = 1,

    /// <summary>The object can cover it from another tile.</summary>
    Display = 2,
}
