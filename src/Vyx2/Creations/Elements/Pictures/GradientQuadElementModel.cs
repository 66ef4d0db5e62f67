/*
 * Stores the direction of a gradient beside its colours.
 */
namespace Vyx2.Creations;

public sealed class GradientQuadElementModel() : ColorableUGCElementModel(UGCElementType.GradientQuad)
{
    public GradientType GradientType;
}
