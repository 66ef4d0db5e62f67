namespace Vyx2.Avatars;

/// <summary>The avatar that is being dressed wears a look now.</summary>
public sealed class WearLookItemClicked(string? lookId) : EventBase
{
    public string? LookId { get; } = lookId;
}
