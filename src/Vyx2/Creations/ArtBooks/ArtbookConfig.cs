namespace Vyx2.Creations;

/// <summary>The settings of a page editor.</summary>
public class ArtbookConfig : ConfigAsset
{
    /// <summary>The largest number of avatars on a page.</summary>
    public int MaxAvatars { get; init; }
}
