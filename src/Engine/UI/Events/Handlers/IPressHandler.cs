namespace Engine.UI;

/// <summary>A press began on the object. The end goes to the object that took the press, wherever the pointer is then.</summary>
public interface IPressHandler
{
    void OnPointerDown(PointerEvent e);

    void OnPointerUp(PointerEvent e);
}
