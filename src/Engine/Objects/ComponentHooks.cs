/*
 * Works out by reflection which hooks a component type overrides, as a set of flags. Component
 * asks for them in its constructor and uses them to join only the loops it needs; the dictionary
 * keeps the answer, so later instances of a type skip the reflection.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>The hooks that a component type overrides. Only these are called.</summary>
[Flags]
internal enum ComponentHooks
{
    None = 0,
    Frame = 1,
    LateFrame = 2,
    Started = 4,
    RectChanged = 8,
    ChildrenChanged = 16,
    Animation = 32,
}

internal static class ComponentHookTable
{
    private static readonly ConcurrentDictionary<Type, ComponentHooks> ByType = new();

    /// <summary>
    /// The names are plain strings and must follow any renaming in Component: a name that is not
    /// found counts as overridden.
    /// </summary>
    private static readonly (string Method, ComponentHooks Hook)[] Methods =
    [
        ("OnFrame", ComponentHooks.Frame),
        ("OnLateFrame", ComponentHooks.LateFrame),
        ("OnAnimation", ComponentHooks.Animation),
        ("OnStarted", ComponentHooks.Started),
        ("OnRectChanged", ComponentHooks.RectChanged),
        ("OnChildrenChanged", ComponentHooks.ChildrenChanged),
    ];

    public static ComponentHooks Of(Type type) => ByType.GetOrAdd(type, static t =>
    {
        var hooks = ComponentHooks.None;
        foreach (var (method, hook) in Methods)
        {
            var found = t.GetMethod(method, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public, Type.EmptyTypes);
            // GetMethod returns the most derived version, so an override anywhere between
            // Component and the type changes the declaring type.
            if (found?.DeclaringType != typeof(Component))
                hooks |= hook;
        }

        return hooks;
    });
}
