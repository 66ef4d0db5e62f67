namespace Engine.UI;

/// <summary>The pointer went down and up over the object without another one being dragged.</summary>
public interface IClickHandler
{
    void OnPointerClick(PointerEvent e);
}
