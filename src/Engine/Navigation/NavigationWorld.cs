using System.Numerics;

namespace Engine.Navigation;

/// <summary>Answers where agents can walk.</summary>
public sealed class NavigationWorld
{
    /// <summary>The surface that was enabled last. When the player changes rooms, the old room's surface may still exist for a moment.</summary>
    public NavigationSurface? Surface => Surfaces.Count > 0 ? Surfaces[^1] : null;

    internal List<NavigationSurface> Surfaces { get; } = [];

    /// <inheritdoc cref="NavigationSurface.TrySample"/>
    public bool TrySample(Vector3 point, float distance, out Vector3 nearest)
    {
        nearest = point;
        return Surface?.TrySample(point, distance, out nearest) ?? false;
    }

    /// <inheritdoc cref="NavigationSurface.FindPath"/>
    public NavigationPath? FindPath(Vector3 from, Vector3 to) => Surface?.FindPath(from, to);
}
