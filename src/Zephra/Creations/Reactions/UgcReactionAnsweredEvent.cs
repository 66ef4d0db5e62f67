namespace Zephra.Creations;

/// <summary>The backend has answered to a reaction of the player, or nobody has.</summary>
public sealed class UgcReactionAnsweredEvent(string reactionType, string entityId, bool isStored) : EventBase
{
    public string ReactionType { get; } = reactionType;

    public string EntityId { get; } = entityId;

    public bool IsStored { get; } = isStored;
}
