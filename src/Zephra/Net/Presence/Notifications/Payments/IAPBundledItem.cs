using Newtonsoft.Json.Linq;

namespace Zephra.Net;

/// <summary>One of the things that a transaction brings.</summary>
public sealed class IAPBundledItem
{
    public float? Amount { get; set; }

    public string? Description { get; set; }

    public string? ItemReference { get; set; }

    public JToken? Variant { get; set; }
}
