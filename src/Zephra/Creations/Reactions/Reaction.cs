namespace Zephra.Creations;

/// <summary>How many players have given one kind of reaction.</summary>
public sealed class Reaction
{
    public string? Type { get; set; }

    public string? ReactionTypeId { get; set; }

    /// <summary>Whether the player who asked has given this reaction too.</summary>
    public bool Reacted { get; set; }

    public int Count { get; set; }

    /// <summary>Gives the kind of reaction. Some services send it as <see cref="Type"/>, others as <see cref="ReactionTypeId"/>.</summary>
    public string? GetReactionType() => string.IsNullOrEmpty(Type) ? ReactionTypeId : Type;
}
