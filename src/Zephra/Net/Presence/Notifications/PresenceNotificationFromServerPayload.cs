using Newtonsoft.Json;

namespace Zephra.Net;

/// <summary>A notification from the backend in its raw form. Older servers send the same data under other names.</summary>
public sealed class PresenceNotificationFromServerPayload : PresenceNotificationBasePayload
{
    public string? DataType { get; set; }

    [JsonProperty("dataContents")]
    public string? DataContent { get; set; }

    public string? MessageType { get; set; }

    [JsonProperty("messageContents")]
    public string? MessageContent { get; set; }

    public string? GetDataType() => FirstFilled(DataType, MessageType);

    public string? GetContent() => FirstFilled(DataContent, MessageContent);

    private static string? FirstFilled(string? text, string? other) => !string.IsNullOrEmpty(text) ? text : !string.IsNullOrEmpty(other) ? other : null;
}
