namespace Zephra.Creations;

/// <summary>One of the player's creations is new or was changed, and may belong into other lists than before.</summary>
public sealed class UgcStoredEvent(string ugcId) : EventBase
{
    public string UgcId { get; } = ugcId;
}
