namespace Vyx2.Creations;

/// <summary>The player has clicked something in the list of a movie's cast.</summary>
public sealed class CastListEvent(CastListEventType type) : EventBase
{
    public CastListEventType Type { get; } = type;

    public string? AvatarProfileId { get; init; }

    public required AvatarMovieProperty AvatarMovieProperty { get; init; }

    public int ElementId { get; init; }
}
