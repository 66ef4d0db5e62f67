namespace Vyx2.Creations;

/// <summary>A place in the cast of a movie, which may be free.</summary>
public sealed class CastSlotModel(int slotIndex)
{
    public int SlotIndex { get; } = slotIndex;

    public UGCElementModel? Avatar { get; set; }

    /// <summary>Null also while a stored avatar has not found its player yet.</summary>
    public ArtbookProfile? ArtbookProfile => Avatar?.Model as ArtbookProfile;

    public AvatarMovieProperty? AvatarMovieProperty { get; set; }
}
