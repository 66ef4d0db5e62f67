/*
 * Lists the map's rooms; WorldMapPopup pairs them with places by position.
 */
namespace Vyx2.Rooms;

public sealed class WorldMapConfig : ConfigAsset
{
    public WorldMapButtonConfig[] Buttons { get; set; } = [];
}
