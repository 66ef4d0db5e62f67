/*
 * Changes an element's width by the pointer's movement since the drag began. StartedDraggingHandle
 * must run first, as it records the element and the starting points. OnHandleDragged then derives
 * the width and the centre from them at each update, with both points projected for the element's
 * position.
 */
using System.Numerics;
using Engine.Drawing;

namespace Vyx2.Creations;

/// <summary>Stretches an element by dragging one of its sides; the opposite side stays in place.</summary>
public sealed class UGCManipulator2DResizing(Camera camera)
{
    private UGCElement affectedElement = null!;
    private Vector3 startInputPositionInWorld;
    private Vector3 originalHandlePosition;

    public void StartedDraggingHandle(UGCElement affectedElement, Transform draggedHandle)
    {
        this.affectedElement = affectedElement;
        startInputPositionInWorld = GetInputInWorldPosition();
        originalHandlePosition = DragPlane.Project(draggedHandle.Position, affectedElement.Transform.Position, camera);
    }

    public void OnHandleDragged(bool scaledElementFlippedHorizontally)
    {
        var element = affectedElement.Transform;
        var (size, right) = (affectedElement.GetGlobalSize(), element.Right);
        var center = DragPlane.Project(affectedElement.GetGlobalCenter(), element.Position, camera);
        var (sideA, sideB) = (center - right * (size.X / 2f), center + right * (size.X / 2f));

        var handle = originalHandlePosition + GetInputInWorldPosition() - startInputPositionInWorld;
        var (fromA, fromB) = (Vector3.Distance(handle, sideA), Vector3.Distance(handle, sideB));
        // The side farther from the handle stays, and its distance becomes the width. With sides
        // at 0 and 4 and the handle at 6, the distances are 6 and 2, so A stays, the width is 6
        // and the centre is at 3.
        var isAFixed = fromA > fromB;
        // A flipped element gets a negative width, which also reverses the step from the fixed
        // side to the centre.
        var width = (isAFixed ? fromA : fromB) * (scaledElementFlippedHorizontally ? -1f : 1f);

        ((IResizable)affectedElement).SetSize(size with { X = width });
        DragPlane.MoveCenterTo(affectedElement, isAFixed ? sideA + right * (width / 2f) : sideB - right * (width / 2f), camera);
    }

    public Vector3 GetInputInWorldPosition() => DragPlane.PointUnderPointer(affectedElement, camera);
}
