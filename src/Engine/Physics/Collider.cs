using System.Numerics;

namespace Engine.Physics;

/// <summary>A solid shape in the world, for queries and for the pointer. Nothing moves by itself.</summary>
public abstract class Collider : Component
{
    /// <summary>
    /// Whether the shape is a place rather than a thing: it tells who comes and goes, see <see cref="ITriggerHandler"/>,
    /// and lets the pointer through. Queries find it like any other.
    /// </summary>
    public bool IsTrigger { get; set; }

    /// <summary>The box around the shape in the world; nothing while the collider is off.</summary>
    public Bounds Bounds => IsActiveAndEnabled ? Surroundings : default;

    /// <summary>The shape as far as sweeps and triggers care.</summary>
    internal abstract SolidBox Box { get; }

    internal abstract Bounds Surroundings { get; }

    /// <summary>Finds where a ray comes in. One that begins inside does not.</summary>
    internal abstract bool Meets(in Ray ray, out float distance, out Vector3 normal);

    protected override void OnEnabled() => App.Physics.Colliders.Add(this);

    protected override void OnDisabled() => App.Physics.Colliders.Remove(this);
}
