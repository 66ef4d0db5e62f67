namespace Engine.UI;

/// <summary>Is told when the pointer was pressed and released over the object, unless another object was dragged meanwhile.</summary>
public interface IClickHandler
{
    void OnPointerClick(PointerEvent e);
}
