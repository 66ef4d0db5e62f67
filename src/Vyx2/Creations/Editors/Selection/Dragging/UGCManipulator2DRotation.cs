using System.Numerics;
using Engine.Drawing;

namespace Vyx2.Creations;

/// <summary>Turns an element around its middle, following the pointer.</summary>
public sealed class UGCManipulator2DRotation(Camera camera)
{
    private UGCElement affectedElement = null!;

    /// <summary>Angle in degrees between the direction to the pointer and the element's up direction, when the drag began.</summary>
    private float originalAngle;

    public void StartedDraggingHandle(UGCElement affectedElement)
    {
        this.affectedElement = affectedElement;
        originalAngle = AngleToPointer();
    }

    public void OnHandleDragged() => DragPlane.Turn(affectedElement, originalAngle - AngleToPointer(), camera);

    public Vector3 GetInputInWorldPosition() => DragPlane.PointUnderPointer(affectedElement, camera);

    private float AngleToPointer()
    {
        var center = DragPlane.Project(affectedElement.GetGlobalCenter(), affectedElement.Transform.Position, camera);
        return DragPlane.SignedAngle(Maths.Normalise(GetInputInWorldPosition() - center), affectedElement.Transform.Up, camera);
    }
}
