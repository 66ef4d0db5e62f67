namespace Engine.UI;

public interface IDragHandler
{
    /// <summary>A press began that may become a drag.</summary>
    void OnDragPrepared(PointerEvent e)
    {
    }

    void OnDragBegan(PointerEvent e);

    void OnDrag(PointerEvent e);

    void OnDragEnded(PointerEvent e);
}
