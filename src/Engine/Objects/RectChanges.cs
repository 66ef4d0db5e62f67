namespace Engine;

/// <summary>A queue of the rectangles whose size may have changed since their components were last notified.</summary>
public sealed class RectChanges
{
    private const int MostRounds = 20;

    private readonly Queue<RectTransform> queue = [];

    internal void Add(RectTransform rect) => queue.Enqueue(rect);

    /// <summary>Notifies the components of every rectangle with a new size. Their reactions may resize further rectangles.</summary>
    public void Notify()
    {
        for (var round = 0; round < MostRounds && queue.Count > 0; round++)
        {
            for (var left = queue.Count; left > 0 && queue.TryDequeue(out var rect); left--)
                rect.NotifyIfResized();
        }
    }
}
