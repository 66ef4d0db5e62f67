using System.Numerics;

namespace Vyx2.Core;

public static class TransformExtensionMethods
{
    /// <summary>Scales an object so that it grows from a point, which is first moved along the axis to the object's depth.</summary>
    public static void ScaleAroundPoint(this Transform target, Vector3 point, Vector3 axis, Vector3 newScale)
    {
        axis = Maths.Normalise(axis);
        var pivot = point - axis * Vector3.Dot(axis, point - target.Position);
        var factor = newScale.X / target.LocalScale.X;
        target.LocalScale = newScale;
        target.Position = pivot + (target.Position - pivot) * factor;
    }
}
