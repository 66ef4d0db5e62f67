using Engine.Drawing;

namespace Zephra.Avatars;

/// <summary>The look that the player is editing, with its pictures.</summary>
public sealed class LookDataModel : DataModelBase
{
    /// <summary>The id of the saved creation to which the look belongs.</summary>
    public string? StoredUgcId { get; set; }

    public Texture? CachedTexture { get; set; }

    public Texture? CachedFullBodyTexture { get; set; }

    public Texture? CachedFaceTexture { get; set; }

    public void Reset()
    {
        CachedTexture = null;
        CachedFullBodyTexture = null;
        CachedFaceTexture = null;
        StoredUgcId = null;
    }
}
