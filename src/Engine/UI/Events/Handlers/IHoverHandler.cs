namespace Engine.UI;

/// <summary>A component that is told when the pointer enters or leaves its object or one below it in the tree, even while a button is held.</summary>
public interface IHoverHandler
{
    void OnPointerEnter(PointerEvent e);

    void OnPointerExit(PointerEvent e);
}
