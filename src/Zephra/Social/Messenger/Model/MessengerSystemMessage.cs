namespace Zephra.Social;

/// <summary>What the server has put into a conversation.</summary>
public abstract class MessengerSystemMessage : MessengerMessage
{
    public MessengerSystemMessageType SystemMsgType { get; private set; }

    public string[] AffectedActorIds { get; private set; } = [];

    /// <summary>The player who caused it.</summary>
    public string? Agent { get; private set; }

    public string? Description { get; private set; }

    public override string? RelatedProfileId => Agent;

    /// <summary>An empty message of the same kind.</summary>
    public abstract MessengerSystemMessage Clone();

    protected override void OnLoadFromJson(Dictionary<string, object?> json)
    {
        AffectedActorIds = [.. (json.GetObject("AffectedActorIds") as List<object?> ?? []).OfType<string>()];
        (Agent, Description) = (json.GetString("Agent"), json.GetString("Description"));

        // The only kind that has a row.
        SystemMsgType = MessengerSystemMessageType.Ugc;
    }

    protected override void OnCachePendingToLoadProfiles(List<string> profileIds)
    {
        foreach (var id in AffectedActorIds.Append(Agent))
            AddIfUnknown(profileIds, id);
    }
}
