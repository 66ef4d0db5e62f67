/*
 * Holds the state of one conversation and tells listeners when it changes. An instance is filled
 * either from the server's JSON by LoadFromJson or from a partner's Profile; in the second case
 * MessengerOutbox sets the id when the first message is sent. Both ways end in Follow, which
 * subscribes to the partner's profile, so a conversation that is no longer needed has to be
 * disposed. New messages enter through UpdateWithMessage.
 */
using Zephra.Account;
using Zephra.Net;

namespace Zephra.Social;

/// <summary>A conversation between the player and a partner. Its public property names are also the JSON keys of the creation's answer.</summary>
public sealed class MessengerConversation : IDisposable
{
    /// <summary>
    /// The profile whose updates are passed on. It is set only in Follow, which keeps the field and
    /// the subscription in step.
    /// </summary>
    private Profile? profile;

    /// <summary>Raised when the last message or the partner's profile has changed.</summary>
    public event Action? OnChange;

    public DateTime CreatedDateTime { get; set; }

    /// <summary>The conversation's id; null until the server has created it.</summary>
    public string? Id { get; set; }

    public string? ConversationName { get; set; }

    public DateTime LatestActivity { get; set; }

    public List<string>? Members { get; set; } = [];

    public bool Muted { get; set; }

    public int NumberOfUnreadMessages { get; set; }

    public MessengerConversationStatus ConversationStatus { get; set; }

    public MessengerConversationType ConversationType { get; set; }

    public DateTime JoinDate { get; set; }

    public DateTime LeaveDate { get; set; }

    public MessengerMessage? LastMessage { get; private set; }

    public bool HasUnread => NumberOfUnreadMessages > 0;

    /// <summary>
    /// Evaluated anew at each enumeration against the present session. With members A and B and the
    /// own id A it gives B; while the session has no profile, the own id is null and both are
    /// given.
    /// </summary>
    public IEnumerable<string> OtherMembers => Members?.Where(id => id != OwnId) ?? [];

    private static string? OwnId => DataModels.Get<UserSession>().Profile?.Id;

    /// <summary>
    /// If no object can be read, an empty one is loaded, so the result is a conversation with
    /// default values and not null.
    /// </summary>
    public static MessengerConversation CreateFrom(string? json) => CreateFrom(JsonText.ReadObject(json) ?? []);

    /// <summary>Creates a conversation that the server does not know yet.</summary>
    public static MessengerConversation CreateFrom(Profile profile)
    {
        // Read once, so that all three dates are equal.
        var now = CurrentServerTime.LocalNow;
        var conversation = new MessengerConversation
        {
            CreatedDateTime = now,
            LatestActivity = now,
            JoinDate = now,
            ConversationName = profile.Name,
            ConversationStatus = MessengerConversationStatus.Active,
            ConversationType = MessengerConversationType.OneToOne,
            Members = [OwnId!, profile.Id!],
        };
        conversation.Follow(profile);
        return conversation;
    }

    /// <summary>Reads a list of conversations. Group conversations are left out, because no screen shows them.</summary>
    public static List<MessengerConversation> CreateListFrom(string? json)
    {
        // Null elements are skipped, but an element that is not a JSON object makes the cast
        // throw.
        List<MessengerConversation> all = [.. (JsonText.Read(json) as List<object?> ?? []).OfType<object>().Select(MessengerJson.AsObject).Select(CreateFrom)];
        var groups = all.FindAll(conversation => conversation.ConversationType == MessengerConversationType.Group);
        // Loading has already subscribed each group to a profile, whose event would otherwise keep
        // the dropped group alive.
        groups.ForEach(group => group.Dispose());
        return [.. all.Except(groups)];
    }

    public static Task<GetConversationResponse?> GetConversationAsync(Profile receiverProfile, CancellationToken ct) =>
        GetConversationAsync(receiverProfile.Id, ct);

    public static Task<GetConversationResponse?> GetConversationAsync(string? receiverProfileId, CancellationToken ct) =>
        Services.MessengerService.GetConversationByPartecipantsRequest(receiverProfileId).TrySend(ct);

    /// <summary>
    /// Can refresh an existing instance too. Missing texts become "", missing times
    /// DateTime.MinValue and a missing unread count 0, while status, type, members and last message
    /// keep their values if their keys are missing.
    /// </summary>
    public void LoadFromJson(Dictionary<string, object?> json)
    {
        (CreatedDateTime, LatestActivity) = (json.Time("created"), json.Time("latestActivity"));
        (Id, ConversationName) = (json.Text("conversationId"), json.Text("conversationName"));
        (Muted, NumberOfUnreadMessages) = (json.GetBool("muted"), json.Number("numberOfUnreadMessages"));
        (JoinDate, LeaveDate) = (json.Time("joinDate"), json.Time("leaveDate"));
        if (json.ContainsKey("conversationStatus"))
            ConversationStatus = json.GetEnumFromInt("conversationStatus", MessengerConversationStatus.Inactive);
        // Without the key a new instance keeps 0, which is no named type, so CreateListFrom does
        // not drop it as a group.
        if (json.ContainsKey("conversationType"))
            ConversationType = json.GetEnumFromString("conversationType", MessengerConversationType.Unknown);
        if (json.ContainsKey("participants"))
            Members = json.GetList<string>("participants");
        if (json.TryGetValue("latestMessage", out var latest))
        {
            // The latest message is a JSON text inside the JSON, so it is parsed separately. The
            // result is null for an unknown system message, hence the null checks below.
            LastMessage = MessengerMessage.FromJson((string?)latest);
            LastMessage?.Timestamp = LastMessage.Timestamp.ToLocalTime();
            LastMessage?.ConversationId = Id;
        }

        // The profile may still be empty. A screen loads it later, together with those of the other conversations.
        Follow(ProfileManager.Instance.GetOrCreateProfile(OtherMembers.FirstOrDefault()));
    }

    /// <summary>
    /// Asks for one member after the other and gives the first profile found. The ids are copied
    /// first, because Members may be changed during an await, which would break the enumeration.
    /// </summary>
    public async Task<Profile?> GetOtherUserProfile()
    {
        foreach (var id in OtherMembers.ToArray())
        {
            if (await ProfileManager.Instance.GetProfileFromCacheOrService(id, CancellationToken.None) is { } other)
                return other;
        }

        return null;
    }

    /// <summary>
    /// Gives "unknown" without a profile and the name if it is not empty; otherwise it requests the
    /// profile's data again, and that name may still be null. The token ends only this last
    /// request.
    /// </summary>
    public async Task<string?> GetConversationTitle(CancellationToken ct) => await GetOtherUserProfile() switch
    {
        null => "unknown",
        { Name: { Length: > 0 } name } => name,
        var nameless => (await ProfileManager.Instance.UpdateProfileData(nameless.Id, ct))?.Name,
    };

    public void UpdateWithMessage(MessengerMessage message)
    {
        LastMessage = message;
        // Converting a time that is already local changes nothing, so the same message may be
        // passed twice. The caller's message object is changed as well; the unread count is not.
        LatestActivity = message.Timestamp = message.Timestamp.ToLocalTime();
        RaiseChange();
    }

    /// <summary>
    /// Ends the subscription to the profile. A second call has no further effect.
    /// </summary>
    public void Dispose() => Follow(null);

    private static MessengerConversation CreateFrom(Dictionary<string, object?> json)
    {
        var conversation = new MessengerConversation();
        conversation.LoadFromJson(json);
        return conversation;
    }

    /// <summary>
    /// Leaves the old profile before taking the new one, so following the same profile again does
    /// not raise OnChange twice per update. Null only unsubscribes.
    /// </summary>
    private void Follow(Profile? other)
    {
        profile?.OnProfileUpdated -= RaiseChange;
        profile = other;
        profile?.OnProfileUpdated += RaiseChange;
    }

    private void RaiseChange() => OnChange?.Invoke();
}
