/*
 * Stores bounds as six flat numbers, centre before size; the base class pairs names and numbers by
 * position, so names, Make and Take must change together.
 */
using System.Numerics;

namespace Zephra.Core;

public sealed class BoundsJsonConverter() : NumbersJsonConverter<Bounds>(["centerX", "centerY", "centerZ", "sizeX", "sizeY", "sizeZ"])
{
    protected override Bounds Make(float[] numbers) =>
        new(new Vector3(numbers[0], numbers[1], numbers[2]), new Vector3(numbers[3], numbers[4], numbers[5]));

    protected override float[] Take(Bounds value) =>
        [value.Center.X, value.Center.Y, value.Center.Z, value.Size.X, value.Size.Y, value.Size.Z];
}
