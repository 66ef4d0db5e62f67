namespace Engine.UI;

/// <summary>
/// A component that is told when the pointer was pressed and released over its object, unless
/// another object was dragged meanwhile.
/// </summary>
public interface IClickHandler
{
    void OnPointerClick(PointerEvent e);
}
