using System.Numerics;

namespace Zephra.Assets;

/// <summary>Where a sprite lies in its atlas, in pixels from the texture's lower-left corner.</summary>
[Authored]
public sealed class AtlasSprite
{
    public Rect Area { get; init; }

    public Vector2 Pivot { get; init; } = new(0.5f);

    public Vector4 Border { get; init; }
}
