using Newtonsoft.Json;
using Zephra.Account;
using Zephra.Net;

namespace Zephra.Social;

/// <summary>A message in a conversation, written by a player or by the server.</summary>
public abstract class MessengerMessage
{
    /// <summary>The id of all messages that the server has not stored yet.</summary>
    public const string PendingId = "?";

    private const string CurrentType = "ChatMessageV2";

    /// <summary>Message types that only older games sent, with the text keys that are shown instead.</summary>
    private static readonly Dictionary<string, string> FormerTypes = new()
    {
        ["VyxGift"] = "ZEP_VYX1_GIFT",
        ["VyxAutograph"] = "ZEP_VYX1_AUTO",
        ["OrrinCheer"] = "ZEP_ORRIN_OLD_CHEER",
    };

    public string? MessageId { get; set; }

    public DateTime Timestamp { get; set; }

    public string? ConversationId { get; set; }

    public FilteringInfo? FilteringInfo { get; set; }

    /// <summary>
    /// Lets the writer recognise his own message if the answer to his request was lost. Only he receives it, and not all servers send it.
    /// </summary>
    public string? SendingId { get; set; }

    /// <summary>False if the message comes from a group conversation.</summary>
    public bool IsPrivate { get; set; } = true;

    public bool IsPending => MessageId == PendingId;

    /// <summary>The profile id of the player whose picture is shown beside the message.</summary>
    public abstract string? RelatedProfileId { get; }

    public static MessengerMessage? FromJson(string? json) => FromJson(JsonText.ReadObject(json) ?? []);

    /// <summary>Gives null for a system message of an unknown type.</summary>
    public static MessengerMessage? FromJson(Dictionary<string, object?> json)
    {
        MessengerMessage? message;
        if (json.ContainsKey("SystemMsgType"))
        {
            message = CreateSystemMessage(json.Text("SystemMsgType"));
        }
        else
        {
            var type = json.GetString("MessageType") ?? "";
            if (FormerTypes.TryGetValue(type, out var key))
                json["MessageBody"] = Managers.LocalizationManager.Translate(key);
            else if (type != CurrentType)
                return MessengerUserMessageV2.FromV1(json);
            message = new MessengerUserMessageV2();
        }

        message?.LoadFromJson(json);
        return message;
    }

    /// <summary>Reads a list of messages. The server sends the newest first; the result begins with the oldest.</summary>
    public static List<MessengerMessage> ListFromJson(string? json) =>
        [.. Enumerable.Reverse(JsonText.Read(json) as List<object?> ?? []).Select(element => FromJson(MessengerJson.AsObject(element))).OfType<MessengerMessage>()];

    public abstract string? GetMessageContent();

    public virtual Task<Profile?> GetRelatedProfile(CancellationToken ct) => ProfileManager.Instance.GetProfileFromCacheOrService(RelatedProfileId, ct);

    /// <summary>Whether both have the same id from the server. Always false for messages that the server has not stored yet.</summary>
    public bool IsSameAs(MessengerMessage? other) => !IsPending && !string.IsNullOrEmpty(MessageId) && MessageId == other?.MessageId;

    public void LoadFromJson(Dictionary<string, object?> json)
    {
        (MessageId, Timestamp) = (json.Text("messageId"), json.Time("timestamp"));
        FilteringInfo = ReadFiltering(json.GetObject("filteringInfo") as Dictionary<string, object?>);
        (ConversationId, SendingId) = (json.Text("conversationId"), json.Text("SendingId"));
        OnLoadFromJson(json);
    }

    /// <summary>Adds the players whose profiles this message needs and that are not loaded yet.</summary>
    public void CachePendingToLoadProfiles(List<string> profileIds) => OnCachePendingToLoadProfiles(profileIds);

    public string ToSendMessageJson()
    {
        var (author, text) = (DataModels.Get<UserSession>().Profile?.Id, GetMessageContent());
        return Managers.ConfigProvider.Get("send_chat_message_v2", false)
            ? JsonConvert.SerializeObject(new SendMessageBodyV2(author, CurrentType, text, DataModels.Get<DiscoveryDataModel>().KnowsAdditions ? SendingId : null))
            : JsonConvert.SerializeObject(new SendMessageBody(author, "ChatMessage", new MessageBody(text, null, null)));
    }

    protected static void AddIfUnknown(List<string> profileIds, string? id)
    {
        if (ProfileManager.Instance.GetOrCreateProfile(id) is { Name: null } && !profileIds.Contains(id!))
            profileIds.Add(id!);
    }

    protected virtual void OnLoadFromJson(Dictionary<string, object?> json)
    {
    }

    protected abstract void OnCachePendingToLoadProfiles(List<string> profileIds);

    private static MessengerSystemMessage? CreateSystemMessage(string? code)
    {
        if (!Enum.TryParse<MessengerSystemMessageType>(code, ignoreCase: true, out var type))
            return null;

        var message = MessengerSystemMessageFactory.Instance.Create(type);
        if (message is null)
            Log.Info($"Can not handle system message type : {type}:{code}. Skipping...");
        return message;
    }

    private static FilteringInfo? ReadFiltering(Dictionary<string, object?>? json) => json?.GetObject("filteredParts") is not { } parts ? null : new()
    {
        Raw = json.Text("raw"),
        HighestRiskLevel = json.TryGetLong("highestRiskLevel", out var risk) ? risk : 0,
        FilteredParts =
        [
            .. ((List<object?>)parts).Select(MessengerJson.AsObject).Select(part =>
                new FilteredParts { Start = part.Number("start"), End = part.Number("end"), Match = part.Text("match") ?? "" }),
        ],
    };

    private sealed record SendMessageBodyV2(
        string? Author, string MessageType, string? MessageBody, [property: JsonProperty(NullValueHandling = NullValueHandling.Ignore)] string? SendingId);

    private sealed record SendMessageBody(
        [property: JsonProperty("author")] string? Author,
        [property: JsonProperty("messageType")] string MessageType,
        [property: JsonProperty("messageBody")] MessageBody Body);

    private sealed record MessageBody(string? RawMessage, string? WhiteListMessage, string? BlackListMessage);
}
