using System.Buffers;

namespace Engine;

/// <summary>Calls a method for each element that a list has at the beginning, even if the list changes meanwhile.</summary>
internal static class Visits
{
    public static void Visit<T>(this List<T> list, Action<T> visit)
        where T : class => list.Visit(visit, static (element, visit) => visit(element));

    /// <summary>The same with a state that is passed to each call, so that no closure is allocated.</summary>
    public static void Visit<T, TState>(this List<T> list, TState state, Action<T, TState> visit)
        where T : class
    {
        var count = list.Count;
        if (count == 0)
            return;

        // This runs very often, for instance for list rows under the pointer, so the copy uses pooled memory.
        var present = ArrayPool<T>.Shared.Rent(count);
        list.CopyTo(present);
        for (var i = 0; i < count; i++)
            visit(present[i], state);
        ArrayPool<T>.Shared.Return(present, clearArray: true);
    }
}
