using System.Numerics;
using Engine.Drawing;

namespace Vyx2.Creations;

/// <summary>Turns an element about its middle, as the pointer goes round it.</summary>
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

    public void OnHandleDragged() => DragPlane.Turn(affectedElement, originalAngle - AngleToPointer(), camera);

    public Vector3 GetInputInWorldPosition() => DragPlane.PointUnderPointer(affectedElement, camera);

    private float AngleToPointer()
    {
        var center = DragPlane.Project(affectedElement.GetGlobalCenter(), affectedElement.Transform.Position, camera);
        return DragPlane.SignedAngle(Maths.Normalise(GetInputInWorldPosition() - center), affectedElement.Transform.Up, camera);
    }
}
