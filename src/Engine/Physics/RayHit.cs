using System.Numerics;

namespace Engine.Physics;

/// <summary>The point at which a ray or a moving box hit a collider.</summary>
public readonly record struct RayHit(Collider Collider, Vector3 Point, Vector3 Normal, float Distance);
