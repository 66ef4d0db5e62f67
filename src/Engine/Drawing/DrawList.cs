/*
 * Collects renderers, each with two packed 64-bit keys, then draws them in key order and empties
 * itself for reuse. Add tracks whether entries still arrive in order, so that Draw sorts only when
 * it must. Neighbouring strips of one renderer are joined into a single call.
 */
using System.Runtime.InteropServices;

namespace Engine.Drawing;

/// <summary>Sorts renderers into the order of drawing: by sorting layer, sorting order, distance with the farthest first, and hierarchy.</summary>
internal sealed class DrawList
{
    private readonly List<Entry> entries = [];
    private bool isSorted = true;

    public void Add(Renderer renderer, float distance, int strip = 0)
    {
        // Flipping the top bit lets a signed order compare as unsigned: -1 becomes 0x7FFFFFFF,
        // just below 0 at 0x80000000.
        var sorting = ((ulong)renderer.SortingRank << 32) | (uint)(renderer.SortingOrder ^ int.MinValue);
        // Inverting the distance bits puts the farthest first; the hierarchy order only breaks
        // ties.
        var depth = ((ulong)~Ascending(distance) << 32) | (uint)renderer.HierarchyOrder;
        var entry = new Entry(sorting, depth, renderer, strip);
        isSorted = isSorted && (entries.Count == 0 || entries[^1].CompareTo(entry) < 0);
        entries.Add(entry);
    }

    public void Draw(DrawContext context)
    {
        var sorted = CollectionsMarshal.AsSpan(entries);
        if (!isSorted)
            sorted.Sort();
        for (var i = 0; i < sorted.Length; i++)
        {
            var entry = sorted[i];
            var (first, last) = (entry.Strip, entry.Strip);
            // Strips can follow each other upwards or downwards, so the range grows at either end:
            // 4, 3, 5 becomes 3 to 5.
            while (i + 1 < sorted.Length && sorted[i + 1].Renderer == entry.Renderer && (sorted[i + 1].Strip == first - 1 || sorted[i + 1].Strip == last + 1))
            {
                i++;
                (first, last) = (Math.Min(first, sorted[i].Strip), Math.Max(last, sorted[i].Strip));
            }

            context.BeginPart(entry.Renderer);
            try
            {
                entry.Renderer.DrawStrips(context, first, last);
            }
            catch (Exception e)
            {
                // A failing renderer loses only its own strips; the loop goes on with the next
                // entry.
                Log.Exception(e, $"{entry.Renderer} could not be drawn");
                context.CloseAll();
            }
        }

        entries.Clear();
        isSorted = true;
    }

    /// <summary>Converts a number to bits that have the same order when compared as integers.</summary>
    private static uint Ascending(float value)
    {
        var bits = BitConverter.SingleToUInt32Bits(value == 0f ? 0f : value);
        // 1 becomes 0xBF800000 and -1 becomes 0x407FFFFF. Inverting negatives also reverses their
        // order, so -2 lands below -1.
        return (bits & 0x80000000) != 0 ? ~bits : bits | 0x80000000;
    }

    private readonly record struct Entry(ulong Sorting, ulong Depth, Renderer Renderer, int Strip) : IComparable<Entry>
    {
        public int CompareTo(Entry other)
        {
            var order = Sorting.CompareTo(other.Sorting);
            return order != 0 ? order : Depth != other.Depth ? Depth.CompareTo(other.Depth) : Strip.CompareTo(other.Strip);
        }
    }
}
