namespace Zephra.Creations;

/// <summary>One of the player's creations was saved for the first time or again, and may now belong in other lists.</summary>
public sealed class UgcStoredEvent(string ugcId) : EventBase
{
    public string UgcId { get; } = ugcId;
}
