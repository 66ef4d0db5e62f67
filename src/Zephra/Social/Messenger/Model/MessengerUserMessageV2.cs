namespace Zephra.Social;

/// <summary>A text that a player has written to another.</summary>
public sealed class MessengerUserMessageV2 : MessengerMessage
{
    public string? SenderProfileId { get; set; }

    public string? Message { get; set; }

    /// <summary>The unparsed timestamp of a message in the older format.</summary>
    public string? LastTimeUUID { get; set; }

    public override string? RelatedProfileId => SenderProfileId;

    /// <summary>Creates the message that is shown until the server has answered.</summary>
    public static MessengerUserMessageV2 CreateFrom(string? conversationId, Profile profile, UnsentText text) => new()
    {
        SenderProfileId = profile.Id,
        LastTimeUUID = PendingId,
        MessageId = PendingId,
        Timestamp = CurrentServerTime.UtcNow,
        Message = text.Text,
        SendingId = text.SendingId,
        ConversationId = conversationId,
    };

    /// <summary>Reads a message in the older format. It has up to three versions of the text, and no marks for filtered words.</summary>
    public static MessengerUserMessageV2 FromV1(Dictionary<string, object?> json)
    {
        var body = json.GetObject("messageBody") as Dictionary<string, object?> ?? json;
        string?[] versions = [Version("BLMsg", "BlackListMessage"), Version("WLMsg", "WhiteListMessage"), Version("RMsg", "RawMessage")];
        return new MessengerUserMessageV2
        {
            SenderProfileId = json.Text("author") is { Length: > 0 } author ? author : json.Text("senderProfileId"),
            LastTimeUUID = json.Text("Timestamp"),
            MessageId = json.Text("MessageId"),
            Timestamp = json.Time("Timestamp"),
            ConversationId = json.Text("ConversationId"),
            Message = versions.FirstOrDefault(text => !string.IsNullOrWhiteSpace(text)) ?? "",
        };

        string? Version(string shortKey, string longKey) => body.Text(body.ContainsKey(shortKey) ? shortKey : longKey);
    }

    public override string? GetMessageContent() => Message;

    protected override void OnLoadFromJson(Dictionary<string, object?> json)
    {
        Message = json.Text("MessageBody");
        if (string.IsNullOrEmpty(SenderProfileId))
            SenderProfileId = json.Text("SenderProfileId");
    }

    protected override void OnCachePendingToLoadProfiles(List<string> profileIds) => AddIfUnknown(profileIds, SenderProfileId);
}
