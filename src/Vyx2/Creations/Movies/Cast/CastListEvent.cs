namespace Vyx2.Creations;

/// <summary>Something was clicked in the cast of a movie.</summary>
public sealed class CastListEvent(CastListEventType type) : EventBase
{
    public CastListEventType Type { get; } = type;

    public string? AvatarProfileId { get; init; }

    public required AvatarMovieProperty AvatarMovieProperty { get; init; }

    public int ElementId { get; init; }
}
