using System.Numerics;

namespace Engine.Navigation;

/// <summary>Keeps walkers off the ground on which its object stands, for as long as that is active.</summary>
public sealed class NavigationObstacle : Component
{
    /// <summary>Of the footprint, along the object's own x and z.</summary>
    public Vector2 Size { get; set; }

    public Rect Footprint
    {
        get
        {
            var corner = new Vector3(Size.X, 0f, Size.Y) / 2f;
            var (a, b) = (Transform.LocalToWorldPoint(-corner), Transform.LocalToWorldPoint(corner));
            return Rect.FromEdges(MathF.Min(a.X, b.X), MathF.Min(a.Z, b.Z), MathF.Max(a.X, b.X), MathF.Max(a.Z, b.Z));
        }
    }

    protected override void OnEnabled() => TellSurface();

    protected override void OnDisabled() => TellSurface();

    private void TellSurface() => this.GetInParents<NavigationSurface>(includeInactive: true)?.Forget();
}
