namespace Zephra.Social;

/// <summary>A label that a player and one of his friends have agreed on, or that one of them has requested.</summary>
public abstract class LabelRelationship
{
    public string? Created { get; init; }

    /// <summary>The label; one of <see cref="FriendLabels"/>.</summary>
    public string LabelResourceIdentifier { get; init; } = "";

    /// <summary>The friend's profile id.</summary>
    public string ProfileId { get; init; } = "";
}
