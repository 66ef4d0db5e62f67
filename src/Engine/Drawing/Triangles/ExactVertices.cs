using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// Creates vertices from arrays that are only partly used. The drawing library processes whole arrays,
/// so the values are first copied to arrays of the exact length. One array is kept for each length.
/// </summary>
internal sealed class ExactVertices
{
    /// <summary>
    /// The total number of elements in all kept arrays above which all of them are dropped. Each
    /// new figure may need another length.
    /// </summary>
    private const int MostElements = 2_000_000;

    private static readonly StaticState<ExactVertices> Current = new(() => new ExactVertices());

    private readonly Dictionary<int, SKPoint[]> positions = [];
    private readonly Dictionary<int, SKPoint[]> texturePoints = [];
    private readonly Dictionary<int, SKColor[]> colors = [];
    private readonly Dictionary<int, ushort[]> indices = [];
    private int elements;

    public static SKVertices Copy(
        ReadOnlySpan<SKPoint> positions, ReadOnlySpan<SKPoint> texturePoints, ReadOnlySpan<SKColor> colors, ReadOnlySpan<ushort> indices)
    {
        if (Current.Value.elements > MostElements)
            Current.Value = new ExactVertices();
        var exact = Current.Value;
        return SKVertices.CreateCopy(
            SKVertexMode.Triangles, exact.Fill(exact.positions, positions), exact.Fill(exact.texturePoints, texturePoints),
            colors.IsEmpty ? null : exact.Fill(exact.colors, colors), exact.Fill(exact.indices, indices));
    }

    private T[] Fill<T>(Dictionary<int, T[]> kept, ReadOnlySpan<T> values)
    {
        ref var array = ref CollectionsMarshal.GetValueRefOrAddDefault(kept, values.Length, out var isKnown);
        if (!isKnown)
            elements += values.Length;
        array ??= new T[values.Length];
        values.CopyTo(array);
        return array;
    }
}
