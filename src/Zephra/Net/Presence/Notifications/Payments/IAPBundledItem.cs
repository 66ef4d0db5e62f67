using Newtonsoft.Json.Linq;

namespace Zephra.Net;

/// <summary>One of the items that a transaction gives the player.</summary>
public sealed class IAPBundledItem
{
    public float? Amount { get; set; }

    public string? Description { get; set; }

    public string? ItemReference { get; set; }

    public JToken? Variant { get; set; }
}
