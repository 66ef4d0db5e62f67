using Engine.Drawing;

namespace Vyx2.Avatars;

/// <summary>Holds the picture of the look that the player has made last.</summary>
public sealed class ShareLook : Component
{
    [NotAuthored]
    public Texture? LooksTexture { get; set; }
}
