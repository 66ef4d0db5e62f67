namespace Zephra.Creations;

/// <summary>One of the player's creations was deleted. Lists may still show it.</summary>
public sealed class UgcDeletedEvent(string ugcId) : EventBase
{
    public string UgcId { get; } = ugcId;
}
