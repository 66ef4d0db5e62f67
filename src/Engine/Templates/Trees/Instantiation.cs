using System.Numerics;

namespace Engine;

/// <summary>
/// Copies objects with everything below them, both templates and live objects. If the original
/// is a component, its whole object is copied and the copy of the component is returned.
/// </summary>
public static class Instantiation
{
    /// <summary>Puts the copy below the parent, or into the active scene if there is none. Its local placement is that of the original.</summary>
    public static T Instantiate<T>(this T original, Transform? parent = null)
        where T : EngineObject => new TreeCopier().Copy(original, parent, null);

    /// <summary>Puts the copy at the given position and rotation in the world.</summary>
    public static T Instantiate<T>(this T original, Vector3 position, Quaternion rotation, Transform? parent = null)
        where T : EngineObject => new TreeCopier().Copy(original, parent, (position, rotation));

    /// <summary>The object itself or its first component of the type.</summary>
    internal static object? As(this SceneObject sceneObject, Type type) =>
        type == typeof(SceneObject) ? sceneObject : sceneObject.Components.FirstOrDefault(type.IsInstanceOfType);
}
