using System.Numerics;

namespace Engine;

/// <summary>
/// Makes copies of objects with all below them, of templates and of live objects alike. Given as one of its components,
/// an object is copied whole and the copy's component comes back.
/// </summary>
public static class Instantiation
{
    /// <summary>Puts the copy below the parent with the local place of the original, or into the active scene.</summary>
    public static T Instantiate<T>(this T original, Transform? parent = null)
        where T : EngineObject => new TreeCopier().Copy(original, parent, null);

    /// <summary>Puts the copy at a place in the world.</summary>
    public static T Instantiate<T>(this T original, Vector3 position, Quaternion rotation, Transform? parent = null)
        where T : EngineObject => new TreeCopier().Copy(original, parent, (position, rotation));

    /// <summary>The object itself or its first component of the type.</summary>
    internal static object? As(this SceneObject sceneObject, Type type) =>
        type == typeof(SceneObject) ? sceneObject : sceneObject.Components.FirstOrDefault(type.IsInstanceOfType);
}
