/*
 * Holds the service's answer to OpenGiftEdgeRequest: the outcome, an error text and the item.
 */
using Newtonsoft.Json;

namespace Zephra.Social;

public sealed class OpenGiftPayload
{
    public bool Success { get; init; }

    public string? Error { get; init; }

    [JsonProperty("item")]
    public GiftItem? GiftItem { get; init; }
}
