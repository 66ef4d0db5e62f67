/*
 * Lets callers read and replace an element's colours without knowing its class.
 */
namespace Vyx2.Creations;

public interface IColorableElementModel
{
    bool HasColors();

    IReadOnlyList<Color>? GetColors();

    void SetColors(IReadOnlyList<Color>? colors);
}
