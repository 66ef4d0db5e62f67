using System.Runtime.InteropServices;

namespace Engine.Drawing;

/// <summary>Renderers in the order in which they are drawn: sorting layer, sorting order, far before near, hierarchy.</summary>
internal sealed class DrawList
{
    private readonly List<Entry> entries = [];
    private bool isSorted = true;

    public void Add(Renderer renderer, float distance)
    {
        var sorting = ((ulong)renderer.SortingRank << 32) | (uint)(renderer.SortingOrder ^ int.MinValue);
        var depth = ((ulong)~Ascending(distance) << 32) | (uint)renderer.HierarchyOrder;
        var entry = new Entry(sorting, depth, renderer);
        isSorted = isSorted && (entries.Count == 0 || entries[^1].CompareTo(entry) < 0);
        entries.Add(entry);
    }

    public void Draw(DrawContext context)
    {
        var sorted = CollectionsMarshal.AsSpan(entries);
        if (!isSorted)
            sorted.Sort();
        var saves = context.Canvas.SaveCount;
        foreach (var entry in sorted)
        {
            try
            {
                entry.Renderer.Draw(context);
            }
            catch (Exception e)
            {
                Log.Exception(e, $"{entry.Renderer} could not be drawn");
                context.Canvas.RestoreToCount(saves);
            }
        }

        entries.Clear();
        isSorted = true;
    }

    /// <summary>Bits that compare as numbers the way the values do.</summary>
    private static uint Ascending(float value)
    {
        var bits = BitConverter.SingleToUInt32Bits(value == 0f ? 0f : value);
        return (bits & 0x80000000) != 0 ? ~bits : bits | 0x80000000;
    }

    private readonly record struct Entry(ulong Sorting, ulong Depth, Renderer Renderer) : IComparable<Entry>
    {
        public int CompareTo(Entry other)
        {
            var order = Sorting.CompareTo(other.Sorting);
            return order != 0 ? order : Depth.CompareTo(other.Depth);
        }
    }
}
