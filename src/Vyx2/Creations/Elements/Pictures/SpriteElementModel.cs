/*
 * Stores the key by which SpriteElement loads its PNG picture.
 */
namespace Vyx2.Creations;

public class SpriteElementModel(UGCElementType type) : ColorableUGCElementModel(type)
{
    public string? GraphicsKey;
}
