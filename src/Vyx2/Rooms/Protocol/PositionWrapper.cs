using System.Numerics;
using Newtonsoft.Json;

namespace Vyx2.Rooms;

/// <summary>Position of an avatar in the format that is sent over the network.</summary>
[method: JsonConstructor]
public readonly record struct PositionWrapper([property: JsonProperty("x")] float X, [property: JsonProperty("y")] float Y, [property: JsonProperty("z")] float Z)
{
    public PositionWrapper(Vector3 point)
        : this(point.X, point.Y, point.Z)
    {
    }

    public Vector3 ToVector3() => new(X, Y, Z);
}
