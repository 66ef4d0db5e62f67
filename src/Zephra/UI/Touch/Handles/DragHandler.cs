/*
 * Moves its own transform with the pointer, driven by the drag callbacks of UIBaseHandler.
 * OnBeginDrag stores the offset that OnDrag adds to each new pointer position. Both call the
 * receivers first, so these still see the position before the move.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.UI;

namespace Zephra.UI;

/// <summary>A handle that moves with the pointer. Its events also carry the index of its parent among the siblings.</summary>
public sealed class DragHandler : UIBaseHandler
{
    private Vector3 offset;

    public event Action<int, DragHandler>? BeginDrag;

    public event Action<int, DragHandler>? Drag;

    public event Action<int, DragHandler>? EndDrag;

    public Image? Image { get; set; }

    public void SetSprite(Sprite? sprite) => Image!.Sprite = sprite;

    protected override void OnBeginDrag()
    {
        Tell(BeginDrag);
        // Without the offset the handle's pivot would jump to the pointer.
        offset = Transform.Position - GetMousePosition();
    }

    protected override void OnDrag()
    {
        Tell(Drag);
        // Z is kept, so dragging never changes the handle's depth.
        Transform.Position = (GetMousePosition() + offset) with { Z = Transform.Position.Z };
    }

    protected override void OnEndDrag() => Tell(EndDrag);

    private void Tell(Action<int, DragHandler>? receivers) =>
        Receivers.Tell(receivers, receiver => receiver(Transform.Parent?.SiblingIndex ?? 0, this));
}
