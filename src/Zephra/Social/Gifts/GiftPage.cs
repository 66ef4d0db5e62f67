using Newtonsoft.Json;

namespace Zephra.Social;

public sealed class GiftPage
{
    [JsonProperty("gifts")]
    public List<Gift> GiftPages { get; init; } = [];

    /// <summary>Where the next page begins; null on the last.</summary>
    public string? Cursor { get; init; }
}
