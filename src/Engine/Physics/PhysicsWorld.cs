using System.Numerics;

namespace Engine.Physics;

/// <summary>Finds colliders in the world. Masks select object layers, one bit for each; the nearest hits come first.</summary>
public sealed class PhysicsWorld
{
    private const int AllLayers = -1;

    internal List<Collider> Colliders { get; } = [];

    internal List<BoxCollider2D> FlatColliders { get; } = [];

    public bool RayCast(Ray ray, out RayHit hit, float length = float.PositiveInfinity, int mask = AllLayers)
    {
        var hits = RayCastAll(ray, length, mask);
        hit = hits.Count > 0 ? hits[0] : default;
        return hits.Count > 0;
    }

    public List<RayHit> RayCastAll(Ray ray, float length = float.PositiveInfinity, int mask = AllLayers)
    {
        var hits = new List<RayHit>();
        RayCastAll(ray, hits, length, mask);
        return hits;
    }

    /// <summary>Puts the hits into a list of the caller, so that casts in every frame need no new list.</summary>
    public void RayCastAll(Ray ray, List<RayHit> hits, float length = float.PositiveInfinity, int mask = AllLayers)
    {
        hits.Clear();
        foreach (var collider in Colliders)
        {
            if (IsIn(mask, collider) && collider.Meets(ray, out var distance, out var normal) && distance <= length)
                hits.Add(new RayHit(collider, ray.At(distance), normal, distance));
        }

        Sort(hits);
    }

    /// <summary>Moves an axis-aligned box in a straight line and returns all colliders that it hits. Round colliders count as boxes.</summary>
    public List<RayHit> BoxCastAll(Vector3 center, Vector3 halfExtents, Vector3 direction, float length, int mask = AllLayers)
    {
        var hits = new List<RayHit>();
        var box = new SolidBox(center, Quaternion.Identity, halfExtents);
        foreach (var collider in Colliders)
        {
            if (IsIn(mask, collider) && box.TryReach(collider.Box, direction, out var distance, out var normal, out var point) && distance <= length)
                hits.Add(new RayHit(collider, point, normal, distance));
        }

        return Sort(hits);
    }

    /// <summary>Returns the flat colliders that a ray passes through.</summary>
    public List<(BoxCollider2D Collider, Vector3 Point)> FlatHits(Ray ray)
    {
        var hits = new List<(BoxCollider2D Collider, float Distance)>();
        foreach (var collider in FlatColliders)
        {
            if (collider.Meets(ray, out var distance))
                hits.Add((collider, distance));
        }

        return [.. hits.OrderBy(hit => hit.Distance).Select(hit => (hit.Collider, ray.At(hit.Distance)))];
    }

    internal static bool IsIn(int mask, Collider collider) => (mask & (1 << collider.SceneObject.Layer)) != 0;

    private static List<RayHit> Sort(List<RayHit> hits)
    {
        hits.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
        return hits;
    }
}
