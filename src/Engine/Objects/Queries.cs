/*
 * Looks up components by testing each one against T, which may also be an interface or a base
 * class. Get scans a single object, and the searches through children and parents build on the
 * same scan, moving along the Transform hierarchy. Unless includeInactive is set, objects that are
 * inactive in the hierarchy give no matches. The overloads for Component forward to its
 * SceneObject, whose getter throws once the component is destroyed.
 */
using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>Finds components on an object, in its children (itself first, then depth first) or in its parents (itself first, then upwards).</summary>
public static class Queries
{
    /// <summary>
    /// With several matches, the one that comes first in the object's component list wins; without
    /// any, the result is null.
    /// </summary>
    public static T? Get<T>(this SceneObject sceneObject)
        where T : class
    {
        var components = sceneObject.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is T found)
                return found;
        }

        return null;
    }

    public static bool TryGet<T>(this SceneObject sceneObject, [NotNullWhen(true)] out T? found)
        where T : class => (found = sceneObject.Get<T>()) is not null;

    /// <summary>
    /// A component of a type derived from T also counts as present, so a new one is added only if
    /// Get finds nothing.
    /// </summary>
    public static T GetOrAdd<T>(this SceneObject sceneObject)
        where T : Component, new() => sceneObject.Get<T>() ?? sceneObject.AddComponent<T>();

    /// <summary>
    /// Builds a new list on each call, so the caller may add or remove components while going
    /// through it.
    /// </summary>
    public static List<T> GetAll<T>(this SceneObject sceneObject)
        where T : class => [.. sceneObject.Components.OfType<T>()];

    public static T? GetInChildren<T>(this SceneObject sceneObject, bool includeInactive = false)
        where T : class
    {
        // An inactive object ends the search for its whole branch, since its children are not
        // visited either.
        if (!includeInactive && !sceneObject.ActiveInHierarchy)
            return null;
        if (sceneObject.Get<T>() is { } own)
            return own;

        var children = sceneObject.Transform.Children;
        for (var i = 0; i < children.Count; i++)
        {
            // Each child searches its own branch to the bottom before the next sibling is tried,
            // so a deep match under the first child beats a shallow one under the second.
            if (children[i].SceneObject.GetInChildren<T>(includeInactive) is { } found)
                return found;
        }

        return null;
    }

    public static List<T> GetAllInChildren<T>(this SceneObject sceneObject, bool includeInactive = false)
        where T : class
    {
        var found = new List<T>();
        sceneObject.CollectInChildren(found, includeInactive);
        return found;
    }

    /// <summary>Adds all matches to a list of the caller, so that no new list is needed.</summary>
    public static void CollectInChildren<T>(this SceneObject sceneObject, List<T> found, bool includeInactive = false)
        where T : class
    {
        // The check is repeated at every level of the recursion, so an inactive child is left out
        // together with everything below it, while its siblings are still searched.
        if (!includeInactive && !sceneObject.ActiveInHierarchy)
            return;

        // An enumerator would take memory, and this is called for each object of a screen.
        var components = sceneObject.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is T match)
                found.Add(match);
        }

        // The object's own matches are already in the list, so parents come before their children.
        // The list is only appended to, never cleared, which lets a caller gather from several
        // objects.
        var children = sceneObject.Transform.Children;
        for (var i = 0; i < children.Count; i++)
            children[i].SceneObject.CollectInChildren(found, includeInactive);
    }

    public static T? GetInParents<T>(this SceneObject sceneObject, bool includeInactive = false)
        where T : class
    {
        // The climb goes on past an inactive object, unlike the search in children, because a
        // parent further up can still be active. It ends at the root, where Parent is null.
        for (var at = sceneObject.Transform; at is not null; at = at.Parent)
        {
            if ((includeInactive || at.SceneObject.ActiveInHierarchy) && at.SceneObject.Get<T>() is { } found)
                return found;
        }

        return null;
    }

    /// <summary>
    /// Works while the component is being destroyed, for instance in OnRemoved, because IsDestroyed
    /// is set only after Release has finished.
    /// </summary>
    public static T? Get<T>(this Component component)
        where T : class => component.SceneObject.Get<T>();

    public static bool TryGet<T>(this Component component, [NotNullWhen(true)] out T? found)
        where T : class => component.SceneObject.TryGet(out found);

    public static T GetOrAdd<T>(this Component component)
        where T : Component, new() => component.SceneObject.GetOrAdd<T>();

    public static T? GetInChildren<T>(this Component component, bool includeInactive = false)
        where T : class => component.SceneObject.GetInChildren<T>(includeInactive);

    public static List<T> GetAllInChildren<T>(this Component component, bool includeInactive = false)
        where T : class => component.SceneObject.GetAllInChildren<T>(includeInactive);

    /// <summary>
    /// The search starts at the component's own object, so it can return the very component it was
    /// called on if that one matches T.
    /// </summary>
    public static T? GetInParents<T>(this Component component, bool includeInactive = false)
        where T : class => component.SceneObject.GetInParents<T>(includeInactive);
}
