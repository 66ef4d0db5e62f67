using Newtonsoft.Json;

namespace Zephra.Net;

/// <summary>Where a room is.</summary>
public sealed class MultiplayerConnectionInfo
{
    [JsonProperty("hostUrl")]
    public string? ServerUrl { get; set; }

    public string? RoomId { get; set; }

    [JsonIgnore]
    public string? RoomType { get; set; }
}
