namespace Engine.UI;

/// <summary>Is told when something that was dragged is released over the object.</summary>
public interface IDropHandler
{
    void OnDrop(PointerEvent e);
}
