namespace Engine;

/// <summary>Rectangles whose size may have changed since their components were last told.</summary>
public sealed class RectChanges
{
    private const int MostRounds = 20;

    private readonly Queue<RectTransform> queue = [];

    internal void Add(RectTransform rect) => queue.Enqueue(rect);

    /// <summary>Tells the components of every rectangle that has a new size; their answers may change others.</summary>
    public void Notify()
    {
        for (var round = 0; round < MostRounds && queue.Count > 0; round++)
        {
            for (var left = queue.Count; left > 0 && queue.TryDequeue(out var rect); left--)
                rect.NotifyIfResized();
        }
    }
}
