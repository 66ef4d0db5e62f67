/*
 * Adds small queries to read-only lists that leave the list itself unchanged.
 */
namespace Zephra.Core;

public static class ListExtensions
{
    /// <summary>
    /// With three elements, 0 to 2 pass, while -1 and 3 do not.
    /// </summary>
    public static bool ContainsIndex<T>(this IReadOnlyCollection<T> list, int index) => index >= 0 && index < list.Count;

    public static bool Contains<T>(this IReadOnlyList<T> list, Func<T, bool> predicate) => list.Any(predicate);

    public static IReadOnlyList<T>? NullIfEmpty<T>(this IReadOnlyList<T> list) => list.Count == 0 ? null : list;

    public static bool TrueForAll<T>(this IReadOnlyList<T> list, Func<T, bool> match)
    {
        ArgumentNullException.ThrowIfNull(match);
        return list.All(match);
    }

    /// <summary>
    /// Stops at the first match. Test the returned bool, not the result: in a list of int, 0 can be
    /// a match as well as the default.
    /// </summary>
    public static bool TryGet<T>(this IReadOnlyList<T> list, Func<T, bool> predicate, out T? result)
    {
        foreach (var element in list)
        {
            if (!predicate(element))
                continue;

            result = element;
            return true;
        }

        result = default;
        return false;
    }
}
