namespace Zephra.Creations;

/// <summary>The player reacts to a creation in a list.</summary>
/// <param name="reactionType">The kind of reaction, such as "loveit".</param>
/// <param name="entityId">The creation's id.</param>
public sealed class UgcBrowserReactionEvent(string? reactionType, string? entityId) : EventBase
{
    public string? ReactionType { get; } = reactionType;

    public string? EntityId { get; } = entityId;
}
