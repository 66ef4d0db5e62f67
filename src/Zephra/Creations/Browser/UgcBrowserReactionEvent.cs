namespace Zephra.Creations;

/// <summary>The player likes a creation that he sees in a list.</summary>
/// <param name="reactionType">How he likes it.</param>
/// <param name="entityId">The creation.</param>
public sealed class UgcBrowserReactionEvent(string? reactionType, string? entityId) : EventBase
{
    public string? ReactionType { get; } = reactionType;

    public string? EntityId { get; } = entityId;
}
