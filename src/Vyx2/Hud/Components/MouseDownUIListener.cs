using Engine.UI;

namespace Vyx2.Hud;

/// <summary>Tells of a press on its graphic or its collider.</summary>
public sealed class MouseDownUIListener : ZephraBehaviour, IPressHandler
{
    public event Action? OnMouseDownEvent;

    public void OnPointerDown(PointerEvent e) => OnMouseDownEvent?.Invoke();

    public void OnPointerUp(PointerEvent e)
    {
    }

    protected override void OnDestroyed()
    {
        OnMouseDownEvent = null;
        base.OnDestroyed();
    }
}
