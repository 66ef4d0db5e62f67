namespace Engine.UI;

/// <summary>A component that is told when something is dragged to its object and released there.</summary>
public interface IDropHandler
{
    void OnDrop(PointerEvent e);
}
