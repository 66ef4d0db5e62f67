using System.Runtime.InteropServices;

namespace Engine.Drawing;

/// <summary>Renderers in the order in which they are drawn: sorting layer, sorting order, far before near, hierarchy.</summary>
internal sealed class DrawList
{
    private readonly List<Entry> entries = [];

    public void Clear() => entries.Clear();

    public void Add(Renderer renderer, float distance)
    {
        var sorting = ((ulong)renderer.SortingRank << 32) | (uint)(renderer.SortingOrder ^ int.MinValue);
        var depth = ((ulong)~Ascending(distance) << 32) | (uint)renderer.HierarchyOrder;
        entries.Add(new Entry(sorting, depth, renderer));
    }

    public void Draw(DrawContext context)
    {
        var sorted = CollectionsMarshal.AsSpan(entries);
        sorted.Sort();
        foreach (var entry in sorted)
            entry.Renderer.Draw(context);
        entries.Clear();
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
