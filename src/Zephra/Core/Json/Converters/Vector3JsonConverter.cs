/*
 * Stores a vector as x, y and z; an object with only y = 2 reads as (0, 2, 0).
 */
using System.Numerics;

namespace Zephra.Core;

public sealed class Vector3JsonConverter() : NumbersJsonConverter<Vector3>(["x", "y", "z"])
{
    protected override Vector3 Make(float[] numbers) => new(numbers[0], numbers[1], numbers[2]);

    protected override float[] Take(Vector3 value) => [value.X, value.Y, value.Z];
}
