namespace Engine;

/// <summary>Rectangles whose size may have changed since their components were last told.</summary>
public sealed class RectChanges
{
    private const int MostRounds = 20;

    private readonly List<RectTransform> queue = [];
    private readonly List<RectTransform> round = [];

    internal void Add(RectTransform rect) => queue.Add(rect);

    /// <summary>Tells the components of every rectangle that has a new size; their answers may change others.</summary>
    public void Notify()
    {
        for (var i = 0; i < MostRounds && queue.Count > 0; i++)
        {
            round.AddRange(queue);
            queue.Clear();
            foreach (var rect in round)
                rect.NotifyIfResized();
            round.Clear();
        }
    }
}
