namespace Vyx2.ChatRoom;

/// <summary>The rooms on the map of the world.</summary>
public sealed class WorldMapConfig : ConfigAsset
{
    public WorldMapButtonConfig[] Buttons { get; set; } = [];
}
