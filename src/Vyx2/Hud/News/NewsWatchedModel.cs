using Newtonsoft.Json;

namespace Vyx2.Hud;

/// <summary>The news that there were when the player was last shown them.</summary>
public sealed class NewsWatchedModel
{
    [JsonProperty("seenItemIds")]
    public List<string?> SeenItemIds { get; set; } = [];
}
