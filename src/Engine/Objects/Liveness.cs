using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>Checks whether an object exists and has not been destroyed.</summary>
public static class Liveness
{
    public static bool IsAlive([NotNullWhen(true)] this object? thing) =>
        thing is EngineObject engineObject ? !engineObject.IsDestroyed : thing is not null;

    /// <summary>Turns a destroyed object into null, so that ?. and ?? see it as absent.</summary>
    public static T? OrNull<T>(this T? thing)
        where T : class => thing.IsAlive() ? thing : null;
}
