namespace Zephra.Social;

/// <summary>A message that the server has added to a conversation.</summary>
public abstract class MessengerSystemMessage : MessengerMessage
{
    public MessengerSystemMessageType SystemMsgType { get; private set; }

    public string[] AffectedActorIds { get; private set; } = [];

    /// <summary>The profile id of the player whose action caused the message.</summary>
    public string? Agent { get; private set; }

    public string? Description { get; private set; }

    public override string? RelatedProfileId => Agent;

    /// <summary>Creates a new, empty message of the same type.</summary>
    public abstract MessengerSystemMessage Clone();

    protected override void OnLoadFromJson(Dictionary<string, object?> json)
    {
        AffectedActorIds = [.. (json.GetObject("AffectedActorIds") as List<object?> ?? []).OfType<string>()];
        (Agent, Description) = (json.GetString("Agent"), json.GetString("Description"));

        // Shared creations are the only type of system message that is shown.
        SystemMsgType = MessengerSystemMessageType.Ugc;
    }

    protected override void OnCachePendingToLoadProfiles(List<string> profileIds)
    {
        foreach (var id in AffectedActorIds.Append(Agent))
            AddIfUnknown(profileIds, id);
    }
}
