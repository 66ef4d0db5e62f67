using Newtonsoft.Json;

namespace Vyx2.Shops;

/// <summary>The player's adjustments to his own copy of a face part.</summary>
[JsonConverter(typeof(VYXInventoryDataConverter))]
public sealed class VYXInventoryData
{
    public float? Size { get; init; }

    public float? Spacing { get; init; }

    public float? Angle { get; init; }
}
