namespace Vyx2.Avatars;

/// <summary>Published when the player has put a look on the avatar that is being dressed.</summary>
public sealed class WearLookItemClicked(string? lookId) : EventBase
{
    public string? LookId { get; } = lookId;
}
