namespace Engine.UI;

/// <summary>A component that is told when a press begins on its object, and when this press ends, wherever the pointer is then.</summary>
public interface IPressHandler
{
    void OnPointerDown(PointerEvent e);

    void OnPointerUp(PointerEvent e);
}
