namespace Vyx2.Creations;

/// <summary>A slot in the cast of a movie; it may be free.</summary>
public sealed class CastSlotModel(int slotIndex)
{
    public int SlotIndex { get; } = slotIndex;

    public UGCElementModel? Avatar { get; set; }

    /// <summary>The player whose avatar is in the slot; null if it is free, or if a stored avatar's player has not been loaded yet.</summary>
    public ArtbookProfile? ArtbookProfile => Avatar?.Model as ArtbookProfile;

    public AvatarMovieProperty? AvatarMovieProperty { get; set; }
}
