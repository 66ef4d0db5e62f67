using Newtonsoft.Json;

namespace Vyx2.Hud;

/// <summary>Remembers which news there were when they were last shown to the player.</summary>
public sealed class NewsWatchedModel
{
    [JsonProperty("seenItemIds")]
    public List<string?> SeenItemIds { get; set; } = [];
}
