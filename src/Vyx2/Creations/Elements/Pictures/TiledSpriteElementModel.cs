/*
 * Stores the area to fill, one unit by one by default.
 */
using System.Numerics;

namespace Vyx2.Creations;

public sealed class TiledSpriteElementModel() : SpriteElementModel(UGCElementType.TiledSprite)
{
    public Vector2 Size = Vector2.One;
}
