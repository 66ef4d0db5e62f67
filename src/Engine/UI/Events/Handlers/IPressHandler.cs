namespace Engine.UI;

/// <summary>Is told when a press begins on the object, and when this press ends, wherever the pointer is then.</summary>
public interface IPressHandler
{
    void OnPointerDown(PointerEvent e);

    void OnPointerUp(PointerEvent e);
}
