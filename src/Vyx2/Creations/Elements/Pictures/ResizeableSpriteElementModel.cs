using System.Numerics;

namespace Vyx2.Creations;

/// <summary>A picture whose corners keep their shape when it is stretched.</summary>
public sealed class ResizeableSpriteElementModel() : SpriteElementModel(UGCElementType.ResizeableSprite)
{
    public Vector2 Size = Vector2.One;
}
