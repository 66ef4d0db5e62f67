/*
 * Stores a quaternion with w last; an empty object gives all zeros, not the identity rotation.
 */
using System.Numerics;

namespace Zephra.Core;

public sealed class QuaternionJsonConverter() : NumbersJsonConverter<Quaternion>(["x", "y", "z", "w"])
{
    protected override Quaternion Make(float[] numbers) => new(numbers[0], numbers[1], numbers[2], numbers[3]);

    protected override float[] Take(Quaternion value) => [value.X, value.Y, value.Z, value.W];
}
