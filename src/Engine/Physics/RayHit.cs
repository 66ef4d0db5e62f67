using System.Numerics;

namespace Engine.Physics;

/// <summary>Where a ray, or a box on its way, met a collider.</summary>
public readonly record struct RayHit(Collider Collider, Vector3 Point, Vector3 Normal, float Distance);
