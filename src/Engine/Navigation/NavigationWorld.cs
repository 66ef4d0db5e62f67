using System.Numerics;

namespace Engine.Navigation;

/// <summary>Answers where one can walk.</summary>
public sealed class NavigationWorld
{
    /// <summary>The surface that was switched on last: for a moment the ground of the place that is being left may still be there.</summary>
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
