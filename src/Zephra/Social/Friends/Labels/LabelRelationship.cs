namespace Zephra.Social;

/// <summary>A label between a player and one of his friends, given or asked for.</summary>
public abstract class LabelRelationship
{
    public string? Created { get; init; }

    /// <summary>One of <see cref="FriendLabels"/>.</summary>
    public string LabelResourceIdentifier { get; init; } = "";

    /// <summary>The friend.</summary>
    public string ProfileId { get; init; } = "";
}
