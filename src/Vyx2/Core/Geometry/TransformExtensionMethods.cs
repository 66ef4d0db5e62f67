using System.Numerics;
using Zephra.UI;

namespace Vyx2.Core;

public static class TransformExtensionMethods
{
    private const int MaxSearched = 10000;

    /// <summary>Finds an element by its id. The search begins with the object and its children, and goes on with its surroundings.</summary>
    public static T? TryGetClosestUiById<T>(this Transform transform, string componentId)
        where T : UIBase
    {
        List<Transform> around = [transform];
        for (var index = 0; index < around.Count && index < MaxSearched; index++)
        {
            if (around[index].GetUiInTransform<T>(componentId) is { } found)
                return found;

            if (around[index].Parent is not { } parent || around.Contains(parent))
                continue;

            around.Add(parent);
            around.AddRange(parent.Children.Where(child => child != around[index]));
        }

        return null;
    }

    /// <summary>Finds an active element by its id, on the object itself or among its children.</summary>
    public static T? GetUiInTransform<T>(this Transform transform, string componentId)
        where T : UIBase => transform.SceneObject.GetAllInChildren<T>().Find(element => element.InstanceId == componentId);

    /// <summary>Scales an object around a point. The point is first moved along the axis to the object's depth.</summary>
    public static void ScaleAroundPoint(this Transform target, Vector3 point, Vector3 axis, Vector3 newScale)
    {
        axis = Maths.Normalise(axis);
        var pivot = point - axis * Vector3.Dot(axis, point - target.Position);
        var factor = newScale.X / target.LocalScale.X;
        target.LocalScale = newScale;
        target.Position = pivot + (target.Position - pivot) * factor;
    }
}
