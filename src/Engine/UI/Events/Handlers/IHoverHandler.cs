namespace Engine.UI;

/// <summary>The pointer came over the object, or over one below it, or left. Both go on while a button is held.</summary>
public interface IHoverHandler
{
    void OnPointerEnter(PointerEvent e);

    void OnPointerExit(PointerEvent e);
}
