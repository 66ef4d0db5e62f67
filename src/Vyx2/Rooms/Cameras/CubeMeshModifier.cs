/*
 * Collects eight corners and passes them on as a flat outline with a thickness, which takes effect
 * only when Apply is called.
 */
using System.Numerics;
using Engine.Drawing;

namespace Vyx2.Rooms;

/// <summary>Sets the corners of the <see cref="CameraConfinement"/> on the same object, in local coordinates.</summary>
public sealed class CubeMeshModifier : Component
{
    /// <summary>
    /// Both arrays run around the outline: front left, front right, back right, back left.
    /// </summary>
    private readonly Vector3[] bottom = new Vector3[4];
    private readonly Vector3[] top = new Vector3[4];

    public void SetFrontBottomLeft(Vector3 point) => bottom[0] = point;

    public void SetFrontTopLeft(Vector3 point) => top[0] = point;

    public void SetFrontBottomRight(Vector3 point) => bottom[1] = point;

    public void SetFrontTopRight(Vector3 point) => top[1] = point;

    public void SetBackBottomRight(Vector3 point) => bottom[2] = point;

    public void SetBackTopRight(Vector3 point) => top[2] = point;

    public void SetBackBottomLeft(Vector3 point) => bottom[3] = point;

    public void SetBackTopLeft(Vector3 point) => top[3] = point;

    /// <summary>
    /// Corner 0 alone sets the thickness: heights of -0.075 and 0.075 give a midpoint of 0 and a
    /// thickness of 0.15.
    /// </summary>
    public void Apply() => SceneObject.GetOrAdd<CameraConfinement>().SetShape(
        [.. bottom.Zip(top, static (low, high) => (low + high) / 2f)], Vector3.Distance(bottom[0], top[0]));
}
