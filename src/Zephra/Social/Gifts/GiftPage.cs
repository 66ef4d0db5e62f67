using Newtonsoft.Json;

namespace Zephra.Social;

public sealed class GiftPage
{
    [JsonProperty("gifts")]
    public List<Gift> GiftPages { get; init; } = [];

    /// <summary>The position of the next page; null on the last one.</summary>
    public string? Cursor { get; init; }
}
