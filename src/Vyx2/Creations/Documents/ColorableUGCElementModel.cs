/*
 * Gives element models a list of colours, and treats null and an empty list alike as having none.
 */
namespace Vyx2.Creations;

public abstract class ColorableUGCElementModel(UGCElementType type) : UGCElementModel(type), IColorableElementModel
{
    public IReadOnlyList<Color>? Colors;

    public bool HasColors() => Colors is { Count: > 0 };

    public IReadOnlyList<Color>? GetColors() => Colors;

    public void SetColors(IReadOnlyList<Color>? colors) => Colors = colors;
}
