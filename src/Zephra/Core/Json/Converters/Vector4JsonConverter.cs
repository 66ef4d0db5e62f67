/*
 * Stores a vector under the same four names as a quaternion, so only the requested type
 * distinguishes them.
 */
using System.Numerics;

namespace Zephra.Core;

public sealed class Vector4JsonConverter() : NumbersJsonConverter<Vector4>(["x", "y", "z", "w"])
{
    protected override Vector4 Make(float[] numbers) => new(numbers[0], numbers[1], numbers[2], numbers[3]);

    protected override float[] Take(Vector4 value) => [value.X, value.Y, value.Z, value.W];
}
