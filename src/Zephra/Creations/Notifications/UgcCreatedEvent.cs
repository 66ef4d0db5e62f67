namespace Zephra.Creations;

/// <summary>A player has made a new creation.</summary>
public sealed class UgcCreatedEvent(string ugcId, string type) : EventBase
{
    public string UgcId { get; } = ugcId;

    public string Type { get; } = type;
}
