/*
 * Turns a box given in the object's space into a world-space SolidBox, rebuilt from the transform
 * on each access, for rays and bounds.
 */
using System.Numerics;

namespace Engine.Physics;

public sealed class BoxCollider : Collider
{
    /// <summary>The middle of the box, relative to the object.</summary>
    public Vector3 Center { get; set; }

    public Vector3 Size { get; set; } = Vector3.One;

    internal override SolidBox Box =>
        new(Transform.LocalToWorldPoint(Center), Transform.Rotation, Vector3.Abs(Transform.WorldScale * Size) / 2f);

    internal override Bounds Surroundings
    {
        get
        {
            var box = Box;
            // Reach is half the extent, hence the doubling: a unit cube turned 45 degrees about Y
            // becomes about 1.41 wide.
            return new Bounds(box.Center, 2f * new Vector3(box.Reach(Vector3.UnitX), box.Reach(Vector3.UnitY), box.Reach(Vector3.UnitZ)));
        }
    }

    internal override bool Meets(in Ray ray, out float distance, out Vector3 normal) => Box.Meets(ray, out distance, out normal);
}
