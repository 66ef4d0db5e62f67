using Newtonsoft.Json;

namespace Zephra.Creations;

/// <summary>The number of comments in a thread.</summary>
public sealed class ThreadCount
{
    [JsonProperty("threadId")]
    public string? Id { get; set; }

    public int Count { get; set; }
}
