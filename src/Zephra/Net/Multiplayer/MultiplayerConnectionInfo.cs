using Newtonsoft.Json;

namespace Zephra.Net;

/// <summary>The server address, id and type of a room.</summary>
public sealed class MultiplayerConnectionInfo
{
    [JsonProperty("hostUrl")]
    public string? ServerUrl { get; set; }

    public string? RoomId { get; set; }

    [JsonIgnore]
    public string? RoomType { get; set; }
}
