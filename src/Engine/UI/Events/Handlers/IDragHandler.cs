namespace Engine.UI;

public interface IDragHandler
{
    /// <summary>Called when a press begins that may become a drag.</summary>
    void OnDragPrepared(PointerEvent e)
    {
    }

    void OnDragBegan(PointerEvent e);

    void OnDrag(PointerEvent e);

    void OnDragEnded(PointerEvent e);
}
