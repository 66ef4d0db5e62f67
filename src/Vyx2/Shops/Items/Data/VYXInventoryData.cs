using Newtonsoft.Json;

namespace Vyx2.Shops;

/// <summary>How the player has adjusted his copy of a part of the face.</summary>
[JsonConverter(typeof(VYXInventoryDataConverter))]
public sealed class VYXInventoryData
{
    public float? Size { get; init; }

    public float? Spacing { get; init; }

    public float? Angle { get; init; }
}
