using Engine.UI;

namespace Vyx2.Hud;

/// <summary>Raises an event when its graphic or collider is pressed.</summary>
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
