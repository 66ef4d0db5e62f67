namespace Zephra.Creations;

/// <summary>The backend has answered a reaction of the player, or the request has failed.</summary>
public sealed class UgcReactionAnsweredEvent(string reactionType, string entityId, bool isStored) : EventBase
{
    public string ReactionType { get; } = reactionType;

    public string EntityId { get; } = entityId;

    public bool IsStored { get; } = isStored;
}
