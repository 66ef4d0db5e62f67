/*
 * Stores a vector as x and y; Make and Take must keep the order of the names.
 */
using System.Numerics;

namespace Zephra.Core;

public sealed class Vector2JsonConverter() : NumbersJsonConverter<Vector2>(["x", "y"])
{
    protected override Vector2 Make(float[] numbers) => new(numbers[0], numbers[1]);

    protected override float[] Take(Vector2 value) => [value.X, value.Y];
}
