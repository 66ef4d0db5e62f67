using System.Globalization;

namespace Zephra.Core;

public static partial class Extensions
{
    /// <summary>Runs the action at once on each element and gives the sequence back.</summary>
    public static IEnumerable<T> ForEach<T>(this IEnumerable<T> sequence, Action<T> action)
    {
        foreach (var element in sequence)
            action(element);
        return sequence;
    }

    /// <summary>Shortens a list that is too long, and fills up one that is too short.</summary>
    public static void Resize<T>(this List<T> list, int sz, T c)
    {
        if (list.Count > sz)
            list.RemoveRange(sz, list.Count - sz);
        else
            list.AddRange(Enumerable.Repeat(c, sz - list.Count));
    }

    public static void Resize<T>(this List<T> list, int sz)
        where T : new() => list.Resize(sz, new T());

    /// <summary>Returns up to a number of elements from an index on. If that is the whole array, returns the array itself.</summary>
    public static T[] SubArray<T>(this T[]? array, int startIndex, int length)
    {
        if (array is null || startIndex < 0 || startIndex >= array.Length || length <= 0)
            return [];

        return startIndex == 0 && length >= array.Length ? array : array[startIndex..(startIndex + Math.Min(length, array.Length - startIndex))];
    }

    public static int[]? ToIntArray<T>(this IReadOnlyList<T>? values) =>
        values?.Select(value => Convert.ToInt32(value, CultureInfo.InvariantCulture)).ToArray();

    public static byte[]? ToByteArray<T>(this IReadOnlyList<T>? values) =>
        values?.Select(value => Convert.ToByte(value, CultureInfo.InvariantCulture)).ToArray();

    public static void SetActive(this IEnumerable<SceneObject> sceneObjects, bool value)
    {
        foreach (var sceneObject in sceneObjects)
            sceneObject.SetActive(value);
    }
}
