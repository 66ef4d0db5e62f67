/*
 * Make goes through the components of the animator's object, takes each one's method from a cache
 * that Find fills, and invokes it with the argument that ArgumentsOf picks from the event. The
 * cache serves all animators and also keeps failed searches as null, so later events need no new
 * reflection. An exception in one component is logged, and the next one still gets its call.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine.Animation;

/// <summary>Finds and calls the methods that animation events name.</summary>
internal static class EventCalls
{
    private static readonly ConcurrentDictionary<(Type Type, string Name), MethodInfo?> Methods = new();

    /// <summary>Calls the method on every component of the animator's object that has it.</summary>
    public static void Make(Animator animator, AnimationEvent call)
    {
        var isHeard = false;
        // The copy lets a called method add or remove components without breaking the loop.
        foreach (var component in animator.SceneObject.Components.ToArray())
        {
            if (component.IsDestroyed || Methods.GetOrAdd((component.GetType(), call.Call), Find) is not { } method)
                continue;

            isHeard = true;
            try
            {
                // DoNotWrapExceptions brings the method's own exception to the catch, not a
                // TargetInvocationException around it.
                method.Invoke(component, BindingFlags.DoNotWrapExceptions, null, ArgumentsOf(method, call), null);
            }
            catch (Exception e)
            {
                Log.Exception(e, $"{component} failed in \"{call.Call}\", called by an animation");
            }
        }

        if (!isHeard)
            Log.Warning($"An animation of {animator} calls \"{call.Call}\", which no component there has.");
    }

    /// <summary>
    /// Of several fitting overloads, the first that reflection returns is used.
    /// </summary>
    private static MethodInfo? Find((Type Type, string Name) wanted) => Array.Find(
        wanted.Type.GetMethods(BindingFlags.Instance | BindingFlags.Public),
        method => method.Name == wanted.Name && method.GetParameters().Length <= 1);

    private static object?[] ArgumentsOf(MethodInfo method, AnimationEvent call)
    {
        if (method.GetParameters() is not [var parameter])
            return [];

        var type = parameter.ParameterType;
        // The parameter's type picks the value: an int gets Number cut towards zero, so 2.9
        // arrives as 2. Other types get Reference, and Invoke throws if that does not fit.
        return
        [
            type == typeof(string) ? call.Text
            : type == typeof(float) ? call.Number
            : type == typeof(int) ? (int)call.Number
            : type == typeof(AnimationEvent) ? call
            : call.Reference,
        ];
    }
}
