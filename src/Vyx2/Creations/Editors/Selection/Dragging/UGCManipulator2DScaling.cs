/*
 * Scales an element in proportion, by the pointer's movement since the drag began.
 * StartedDraggingCorner records the element, its corners and the direction of the diagonal, so it
 * must run before OnCornerDragged. That method sets the size first and then moves the centre,
 * which keeps the opposite corner in place.
 */
using System.Numerics;
using Engine.Drawing;

namespace Vyx2.Creations;

/// <summary>Scales an element by dragging one of its corners; the opposite corner stays in place.</summary>
public sealed class UGCManipulator2DScaling(Camera camera)
{
    /// <summary>Length of the shortest side to which an element can be scaled, in world units.</summary>
    private const float SmallestSide = 0.2f;

    private UGCElement affectedElement = null!;
    private Transform oppositeCorner = null!;
    private Vector3 startInputPositionInWorld;
    private Vector3 originalCornerPosition;
    private Vector3 scalingDirection;

    public void StartedDraggingCorner(UGCElement affectedElement, Transform draggedCorner)
    {
        // Set before the pointer is read, since GetInputInWorldPosition depends on it.
        this.affectedElement = affectedElement;
        oppositeCorner = draggedCorner.Get<UGCSelectionHandleScaling>()!.OppositeHandle;
        startInputPositionInWorld = GetInputInWorldPosition();
        originalCornerPosition = draggedCorner.Position;
        // Holds for the whole drag, because a diagonal keeps its direction while the proportions
        // stay the same.
        scalingDirection = Maths.Normalise(draggedCorner.Position - oppositeCorner.Position);
    }

    public void OnCornerDragged(bool scaledElementFlippedHorizontally)
    {
        var element = affectedElement.Transform;
        var fixedCorner = DragPlane.Project(oppositeCorner.Position, element.Position, camera);
        var corner = originalCornerPosition + GetInputInWorldPosition() - startInputPositionInWorld;
        var diagonal = element.WorldToLocalDirection(corner - fixedCorner);
        var (width, height) = (MathF.Max(MathF.Abs(diagonal.X), SmallestSide), MathF.Max(MathF.Abs(diagonal.Y), SmallestSide));

        var size = affectedElement.GetGlobalSize();
        // The side that asks for the larger scale decides, so neither side drops below
        // SmallestSide. For an element of 4 by 2 the proportion is 2; a dragged diagonal of 6 by 2
        // gives 3, so the height is raised to 3.
        var proportion = MathF.Abs(size.X / size.Y);
        if (width / height > proportion)
            height = width / proportion;
        else
            width = height * proportion;

        affectedElement.ScaleToSize(new Vector3(scaledElementFlippedHorizontally ? -width : width, height, affectedElement.GetLocalSize().Z));
        DragPlane.MoveCenterTo(affectedElement, fixedCorner + scalingDirection * (new Vector2(width, height).Length() / 2f), camera);
    }

    public Vector3 GetInputInWorldPosition() => DragPlane.PointUnderPointer(affectedElement, camera);
}
