/*
 * Tells the dispatcher and event triggers which step of a gesture is meant.
 */
namespace Engine.UI;

public enum PointerEventKind
{
    Enter,
    Exit,
    Down,
    Up,
    Click,
    DragPrepared,
    DragBegan,
    Drag,
    DragEnded,
    Wheel,
}
