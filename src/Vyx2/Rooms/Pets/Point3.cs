using System.Numerics;
using Newtonsoft.Json;

namespace Vyx2.Rooms;

/// <summary>Position of a pet in the format that is sent over the network.</summary>
[method: JsonConstructor]
public readonly record struct Point3([property: JsonProperty("x")] float X, [property: JsonProperty("y")] float Y, [property: JsonProperty("z")] float Z)
{
    public Point3(Vector3 point)
        : this(point.X, point.Y, point.Z)
    {
    }

    public Vector3 ToVector3() => new(X, Y, Z);
}
