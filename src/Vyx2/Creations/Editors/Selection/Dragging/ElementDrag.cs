namespace Vyx2.Creations;

/// <summary>The part of the selected element that the player is dragging.</summary>
public enum ElementDrag
{
    None,
    Element,
    MovementHandle,
    Corner,
    ResizeHandle,
    RotationHandle,
}
