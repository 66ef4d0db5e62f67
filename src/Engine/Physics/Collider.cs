using System.Numerics;

namespace Engine.Physics;

/// <summary>A solid shape in the world that queries and the pointer can hit. Colliders do not push each other.</summary>
public abstract class Collider : Component
{
    /// <summary>
    /// Whether the shape marks a place instead of a solid thing. It then reports who enters and leaves
    /// it (see <see cref="ITriggerHandler"/>), and the pointer passes through it. Queries still find it.
    /// </summary>
    public bool IsTrigger { get; set; }

    /// <summary>The box around the shape in the world; empty while the collider is disabled.</summary>
    public Bounds Bounds => IsActiveAndEnabled ? Surroundings : default;

    /// <summary>The box that stands for the shape in box casts and trigger checks.</summary>
    internal abstract SolidBox Box { get; }

    internal abstract Bounds Surroundings { get; }

    /// <summary>Finds where a ray enters the shape. A ray that starts inside does not hit it.</summary>
    internal abstract bool Meets(in Ray ray, out float distance, out Vector3 normal);

    protected override void OnEnabled() => App.Physics.Colliders.Add(this);

    protected override void OnDisabled() => App.Physics.Colliders.Remove(this);
}
