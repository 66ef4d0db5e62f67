namespace Engine.UI;

/// <summary>Is told when the pointer enters or leaves the object or one of those below it in the tree, even while a button is held.</summary>
public interface IHoverHandler
{
    void OnPointerEnter(PointerEvent e);

    void OnPointerExit(PointerEvent e);
}
