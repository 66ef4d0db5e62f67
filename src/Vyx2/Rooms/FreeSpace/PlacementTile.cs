namespace Vyx2.Rooms;

/// <summary>Links an object that displays a tile in the editor with that tile.</summary>
public sealed class PlacementTile : Component
{
    public TileModel? Model { get; set; }
}
