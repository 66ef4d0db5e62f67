using System.Numerics;

namespace Vyx2.Creations;

/// <summary>A shape whose corners stay as they are when it is stretched.</summary>
public sealed class ResizeableSpriteElementModel() : SpriteElementModel(UGCElementType.ResizeableSprite)
{
    public Vector2 Size = Vector2.One;
}
