/*
 * Holds one news entry as GetNewsRequest reads it from JSON. All values are nullable text, and one
 * that the answer leaves out stays null.
 */
using Newtonsoft.Json;

namespace Zephra.Hud;

public sealed class NewsItem
{
    public string? Id { get; set; }

    public string? Name { get; set; }

    public string? Title { get; set; }

    public string? Text { get; set; }

    public string? ImageUrl { get; set; }

    public string? PublishDate { get; set; }

    /// <summary>Names what a click opens in the game.</summary>
    [JsonProperty("internalLink")]
    public string? ClickAction { get; set; }

    [JsonProperty("newsType")]
    public string? Type { get; set; }

    public string? ExternalLink { get; set; }
}
