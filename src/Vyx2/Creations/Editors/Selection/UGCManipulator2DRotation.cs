using System.Numerics;
using Engine.Drawing;

namespace Vyx2.Creations;

/// <summary>Turns an element about its own position, as the pointer goes round it.</summary>
public sealed class UGCManipulator2DRotation(Camera camera)
{
    private UGCElement affectedElement = null!;

    /// <summary>From the pointer's direction to the element's up direction, in degrees.</summary>
    private float originalAngle;

    public void StartedDraggingHandle(UGCElement affectedElement)
    {
        this.affectedElement = affectedElement;
        originalAngle = AngleToPointer();
    }

    public void OnHandleDragged()
    {
        var turn = (originalAngle - AngleToPointer()) * Maths.DegreesToRadians;
        var element = affectedElement.Transform;
        element.Rotation = Quaternion.Normalize(Quaternion.CreateFromAxisAngle(camera.Transform.Forward, turn) * element.Rotation);
    }

    public Vector3 GetInputInWorldPosition() => DragPlane.PointUnderPointer(affectedElement, camera);

    private float AngleToPointer()
    {
        var element = affectedElement.Transform;
        return DragPlane.SignedAngle(Maths.Normalise(GetInputInWorldPosition() - element.Position), element.Up, camera);
    }
}
