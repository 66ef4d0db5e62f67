using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// Makes vertices of the used part of arrays that have room to spare. Skia takes whole arrays and works on each of their
/// corners, so they go through arrays of the exact length; those are kept, one for each length.
/// </summary>
internal sealed class ExactVertices
{
    /// <summary>Of all arrays together. Each new figure may bring a new length, so after this many all begins anew.</summary>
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
