namespace Vyx2.Rooms;

/// <summary>Tells which tile an object of the editor's grid shows.</summary>
public sealed class PlacementTile : Component
{
    public TileModel? Model { get; set; }
}
