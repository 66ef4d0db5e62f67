/*
 * Stores a colour as r, g, b and a; a missing a reads as 0, not 1.
 */
namespace Zephra.Core;

public sealed class ColorJsonConverter() : NumbersJsonConverter<Color>(["r", "g", "b", "a"])
{
    protected override Color Make(float[] numbers) => new(numbers[0], numbers[1], numbers[2], numbers[3]);

    protected override float[] Take(Color value) => [value.R, value.G, value.B, value.A];
}
