namespace Vyx2.Creations;

/// <summary>The player has given his heart to a creation.</summary>
public sealed class LoveItEvent(string? ugcType, string? ugcId) : EventBase
{
    public const string ReactionType = "loveit";

    public string? UgcType { get; } = ugcType;

    public string? UgcId { get; } = ugcId;
}
