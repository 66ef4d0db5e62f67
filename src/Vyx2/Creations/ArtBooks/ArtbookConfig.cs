namespace Vyx2.Creations;

/// <summary>The settings of an editor of pages.</summary>
public class ArtbookConfig : ConfigAsset
{
    /// <summary>The most avatars that fit on a page.</summary>
    public int MaxAvatars { get; init; }
}
