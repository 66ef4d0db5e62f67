/*
 * Holds the settings of the world map's buttons, with none by default.
 */
namespace Vyx2.ChatRoom;

public sealed class WorldMapConfig : ConfigAsset
{
    public WorldMapButtonConfig[] Buttons { get; set; } = [];
}
