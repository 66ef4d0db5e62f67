using System.Numerics;

namespace Engine.Navigation;

/// <summary>Makes the ground below its object impassable while the object is active.</summary>
public sealed class NavigationObstacle : Component
{
    /// <summary>The size of the blocked area along the object's own x and z axes.</summary>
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
