using System.Numerics;

namespace Engine.Physics;

/// <summary>A flat collider for pictures in the world. Only <see cref="PhysicsWorld.FlatHits"/> finds it.</summary>
public sealed class BoxCollider2D : Component
{
    /// <summary>The middle of the area, relative to the object.</summary>
    public Vector2 Center { get; set; }

    public Vector2 Size { get; set; } = Vector2.One;

    /// <summary>The box around the area in the world; empty while the collider is disabled.</summary>
    public Bounds Bounds => IsActiveAndEnabled ? Bounds.OfPlane(Area, Transform.LocalToWorld) : default;

    private Rect Area => new(Center - Size / 2f, Size);

    internal bool Meets(in Ray ray, out float distance)
    {
        var scale = Transform.WorldScale;
        if (!ray.TryHitPlane(Transform.Position, Transform.Forward, out distance) || scale.X == 0f || scale.Y == 0f)
            return false;

        var local = Transform.WorldToLocalPoint(ray.At(distance));
        return Area.Contains(new Vector2(local.X, local.Y));
    }

    protected override void OnEnabled() => App.Physics.FlatColliders.Add(this);

    protected override void OnDisabled() => App.Physics.FlatColliders.Remove(this);
}
