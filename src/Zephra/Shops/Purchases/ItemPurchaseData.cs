/*
 * PurchaseItemsRequest serializes a list of these as the JSON array that it posts; the attributes
 * fix the key names, whatever the properties are called.
 */
using Newtonsoft.Json;

namespace Zephra.Shops;

/// <summary>One item of a purchase request.</summary>
public sealed class ItemPurchaseData
{
    [JsonProperty("id")]
    public string? ListingId { get; init; }

    [JsonProperty("shop")]
    public string? ShopId { get; init; }

    [JsonProperty("additionalData")]
    public Dictionary<string, object?>? AdditionalData { get; init; }
}
