using System.Numerics;
using Engine.UI;

namespace Zephra.UI;

/// <summary>A handle on a canvas that the pointer drags to change something.</summary>
public abstract class UIBaseHandler : ZephraBehaviour
{
    public Canvas? ParentCanvas { get; private set; }

    protected virtual void OnBeginDrag()
    {
    }

    protected virtual void OnDrag()
    {
    }

    protected virtual void OnEndDrag()
    {
    }

    /// <summary>The pointer's position in the world in which the canvas lies.</summary>
    protected Vector3 GetMousePosition()
    {
        var mouse = new Vector3(App.Input.MousePosition, 0f);
        return ParentCanvas?.RootCanvas is { Mode: not CanvasMode.Overlay, Camera: { } camera }
            ? camera.ScreenToWorld(mouse with { Z = camera.Near })
            : mouse;
    }

    protected override void OnStart()
    {
        ParentCanvas = SceneObject.GetInParents<Canvas>(includeInactive: true);
        var trigger = this.GetOrAdd<EventTrigger>();
        trigger.On(PointerEventKind.DragBegan).Add(_ => OnBeginDrag());
        trigger.On(PointerEventKind.Drag).Add(_ => OnDrag());
        trigger.On(PointerEventKind.DragEnded).Add(_ => OnEndDrag());
    }
}
