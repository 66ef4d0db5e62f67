namespace Zephra.Social;

/// <summary>What a player has written to another.</summary>
public sealed class MessengerUserMessageV2 : MessengerMessage
{
    public string? SenderProfileId { get; set; }

    public string? Message { get; set; }

    /// <summary>The time of a message in the older form, as it came.</summary>
    public string? LastTimeUUID { get; set; }

    public override string? RelatedProfileId => SenderProfileId;

    /// <summary>What is shown while the server has not answered.</summary>
    public static MessengerUserMessageV2 CreateFrom(string? conversationId, Profile profile, UnsentText text) => new()
    {
        SenderProfileId = profile.Id,
        LastTimeUUID = PendingId,
        MessageId = PendingId,
        Timestamp = App.Clock.UtcNow,
        Message = text.Text,
        SendingId = text.SendingId,
        ConversationId = conversationId,
    };

    /// <summary>Reads the older form, which has the text in up to three versions and no marks of the filter.</summary>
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
