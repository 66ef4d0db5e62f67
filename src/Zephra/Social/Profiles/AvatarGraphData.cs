using Newtonsoft.Json;

namespace Zephra.Social;

/// <summary>The paths of an avatar's pictures: either complete paths, or ids to append to a base path.</summary>
public sealed class AvatarGraphData
{
    [JsonProperty("gameId")]
    public string? GameId { get; set; }

    [JsonProperty("faceId")]
    public string? FaceId { get; set; }

    [JsonProperty("fullId")]
    public string? FullId { get; set; }

    [JsonProperty("face")]
    public string? Face { get; set; }

    [JsonProperty("full")]
    public string? Full { get; set; }

    [JsonProperty("basePath")]
    public string? BasePath { get; set; }
}
