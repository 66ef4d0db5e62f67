using Engine.UI;

namespace Vyx2.Hud;

/// <summary>A scroll view that knows whether the player is dragging it.</summary>
public sealed class MyScrollView : ScrollView
{
    public bool Dragging { get; private set; }

    public override void OnDragBegan(PointerEvent e)
    {
        base.OnDragBegan(e);
        Dragging = true;
    }

    public override void OnDragEnded(PointerEvent e)
    {
        base.OnDragEnded(e);
        Dragging = false;
    }
}
