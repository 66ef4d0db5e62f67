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
    FixedStep = 4,
    Started = 8,
    RectChanged = 16,
    ChildrenChanged = 32,
    Animation = 64,
}

internal static class ComponentHookTable
{
    private static readonly ConcurrentDictionary<Type, ComponentHooks> ByType = new();

    private static readonly (string Method, ComponentHooks Hook)[] Methods =
    [
        ("OnFrame", ComponentHooks.Frame),
        ("OnLateFrame", ComponentHooks.LateFrame),
        ("OnFixedStep", ComponentHooks.FixedStep),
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
            if (found?.DeclaringType != typeof(Component))
                hooks |= hook;
        }

        return hooks;
    });
}
