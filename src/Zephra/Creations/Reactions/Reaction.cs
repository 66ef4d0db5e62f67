namespace Zephra.Creations;

/// <summary>How many players have answered something in one way.</summary>
public sealed class Reaction
{
    public string? Type { get; set; }

    public string? ReactionTypeId { get; set; }

    /// <summary>Whether the player who asked is one of them.</summary>
    public bool Reacted { get; set; }

    public int Count { get; set; }

    /// <summary>The services do not agree on what to call it.</summary>
    public string? GetReactionType() => string.IsNullOrEmpty(Type) ? ReactionTypeId : Type;
}
