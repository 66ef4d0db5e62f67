namespace Vyx2.Creations;

/// <summary>A place in the cast of a movie, which may be free.</summary>
public sealed class CastSlotModel(int slotIndex)
{
    public int SlotIndex { get; } = slotIndex;

    public ArtbookProfile? ArtbookProfile { get; set; }

    public AvatarMovieProperty? AvatarMovieProperty { get; set; }
}
