using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// Makes vertices of the used part of arrays that have room to spare. Skia takes whole arrays and works on each of their
/// corners, so they go through arrays of the exact length; those are kept, one for each length.
/// </summary>
internal sealed class ExactVertices
{
    private static readonly StaticState<ExactVertices> Current = new(() => new ExactVertices());

    private readonly Dictionary<int, SKPoint[]> positions = [];
    private readonly Dictionary<int, SKPoint[]> texturePoints = [];
    private readonly Dictionary<int, SKColor[]> colors = [];
    private readonly Dictionary<int, ushort[]> indices = [];

    public static SKVertices Copy(
        ReadOnlySpan<SKPoint> positions, ReadOnlySpan<SKPoint> texturePoints, ReadOnlySpan<SKColor> colors, ReadOnlySpan<ushort> indices)
    {
        var exact = Current.Value;
        return SKVertices.CreateCopy(
            SKVertexMode.Triangles, Fill(exact.positions, positions), Fill(exact.texturePoints, texturePoints),
            colors.IsEmpty ? null : Fill(exact.colors, colors), Fill(exact.indices, indices));
    }

    private static T[] Fill<T>(Dictionary<int, T[]> kept, ReadOnlySpan<T> values)
    {
        ref var array = ref CollectionsMarshal.GetValueRefOrAddDefault(kept, values.Length, out _);
        array ??= new T[values.Length];
        values.CopyTo(array);
        return array;
    }
}
