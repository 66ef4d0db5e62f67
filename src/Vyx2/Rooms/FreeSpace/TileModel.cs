using System.Numerics;

namespace Vyx2.Rooms;

/// <summary>A square that things can stand on, with its neighbours of the same floor.</summary>
public sealed class TileModel
{
    public TileModel? NextX { get; set; }

    public TileModel? NextZ { get; set; }

    public TileModel? PrevX { get; set; }

    public TileModel? PrevZ { get; set; }

    /// <summary>The free room above it.</summary>
    public float Height { get; set; }

    public bool Occupied { get; set; }

    public ConnectedTileType Type { get; set; }

    public Vector3 Center { get; set; }
}
