namespace Vyx2.Creations;

/// <summary>What the player is pulling at.</summary>
public enum ElementDrag
{
    None,
    Element,
    MovementHandle,
    Corner,
    ResizeHandle,
    RotationHandle,
}
