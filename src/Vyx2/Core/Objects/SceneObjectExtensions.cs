namespace Vyx2.Core;

public static class SceneObjectExtensions
{
    /// <summary>Returns all objects below this one, active or not. Each is followed by its own children.</summary>
    public static List<SceneObject> GetAllChildrenRecursively(this SceneObject sceneObject)
    {
        var children = new List<SceneObject>();
        sceneObject.AddAllChildrenToList(children);
        return children;
    }

    public static void AddAllChildrenToList(this SceneObject sceneObject, List<SceneObject> list) =>
        list.AddRange(sceneObject.GetAllInChildren<Transform>(includeInactive: true).Skip(1).Select(transform => transform.SceneObject));

    /// <summary>Finds the nearest component of a type above this object, active or not.</summary>
    public static T? GetComponentInParentExcludingSelf<T>(this SceneObject sceneObject)
        where T : class => sceneObject.Transform.Parent?.GetInParents<T>(includeInactive: true);
}
