using System.Buffers;

namespace Engine;

/// <summary>Walks through the elements that a list has now, whatever is done to the list meanwhile.</summary>
internal static class Visits
{
    public static void Visit<T>(this List<T> list, Action<T> visit)
        where T : class => list.Visit(visit, static (element, visit) => visit(element));

    /// <summary>The same with what the visits need, so that nothing is captured.</summary>
    public static void Visit<T, TState>(this List<T> list, TState state, Action<T, TState> visit)
        where T : class
    {
        var count = list.Count;
        if (count == 0)
            return;

        // Rows of lists sleep, wake and pass below the pointer all the time, so the copy is not left to the garbage collector.
        var present = ArrayPool<T>.Shared.Rent(count);
        list.CopyTo(present);
        for (var i = 0; i < count; i++)
            visit(present[i], state);
        ArrayPool<T>.Shared.Return(present, clearArray: true);
    }
}
