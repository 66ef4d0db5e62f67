/*
 * Adds nothing to SpriteElementModel but the element type VectorSprite.
 */
namespace Vyx2.Creations;

public sealed class VectorSpriteElementModel() : SpriteElementModel(UGCElementType.VectorSprite);
