/*
 * Gathers placed, tinted meshes in growing arrays and turns them into one SKVertices object for
 * drawing. Add appends a mesh behind the vertices already there; ToVertices copies the filled part
 * of the arrays and keeps the result for later calls. Add does not drop that result, so add the
 * meshes before calling ToVertices, and call Clear before refilling. HasRoomFor must hold before
 * an Add, which does not check it.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// Collects triangles in the form that the drawing library needs. Memory is reused, so that
/// refilling the buffer allocates nothing.
/// </summary>
internal sealed class VertexBuffer : IDisposable
{
    /// <summary>
    /// Indices are ushort, so they can reach only the vertices 0 to 65,535.
    /// </summary>
    private const int MostVertices = ushort.MaxValue + 1;

    private SKPoint[] positions = [];
    private SKPoint[] texturePoints = [];
    private SKColor[] colors = [];
    private ushort[] indices = [];
    private int vertexCount;
    private int indexCount;
    private SKVertices? vertices;
    private bool areColored;

    public bool IsEmpty => indexCount == 0;

    /// <summary>The colour that all corners share; null if they differ.</summary>
    public SKColor? OneColor => vertexCount > 0 && !colors.AsSpan(0, vertexCount).ContainsAnyExcept(colors[0]) ? colors[0] : null;

    public void Clear()
    {
        (vertexCount, indexCount) = (0, 0);
        // Drops only the finished copy; the arrays keep their length for the next filling.
        Dispose();
    }

    public bool HasRoomFor(TriangleMesh mesh) => vertexCount + mesh.VertexCount <= MostVertices;

    public void Add(TriangleMesh mesh, in Brush brush, in Matrix3x2 placement)
    {
        var (first, count) = (vertexCount, mesh.VertexCount);
        Reserve(first + count, indexCount + mesh.Indices.Length);
        vertexCount += count;

        var from = mesh.Positions;
        // Both types consist of two floats, so this view writes straight into the array without a
        // copy.
        var to = MemoryMarshal.Cast<SKPoint, Vector2>(positions.AsSpan(first, count));
        for (var i = 0; i < to.Length; i++)
            to[i] = Vector2.Transform(from[i], placement);

        from = mesh.TexturePoints;
        to = MemoryMarshal.Cast<SKPoint, Vector2>(texturePoints.AsSpan(first, count));
        for (var i = 0; i < to.Length; i++)
            to[i] = from[i] * brush.TextureScale + brush.TextureOffset;

        var tint = brush.Tint;
        var plain = mesh.Colors;
        var tinted = colors.AsSpan(first, count);
        // A colour equal to the one before it reuses that result: for red, red, blue the product
        // is computed twice, not three times.
        for (var i = 0; i < tinted.Length; i++)
            tinted[i] = i > 0 && plain[i] == plain[i - 1] ? tinted[i - 1] : (plain[i] * tint).ToSkia();

        // A mesh counts its vertices from 0; with 100 vertices already present, its index 2
        // becomes 102.
        foreach (var index in mesh.Indices)
            indices[indexCount++] = (ushort)(first + index);
    }

    public bool IsSameAs(VertexBuffer other) =>
        vertexCount == other.vertexCount && indexCount == other.indexCount &&
        Same<SKPoint>(positions, other.positions, vertexCount) && Same<SKPoint>(texturePoints, other.texturePoints, vertexCount) &&
        Same<SKColor>(colors, other.colors, vertexCount) && Same<ushort>(indices, other.indices, indexCount);

    /// <param name="colored">Whether to include colours. Without them the paint gives the colour, which takes half the time in memory.</param>
    public SKVertices ToVertices(bool colored)
    {
        if (vertices is not null && colored == areColored)
            return vertices;

        vertices?.Dispose();
        areColored = colored;

        return vertices = ExactVertices.Copy(
            positions.AsSpan(0, vertexCount), texturePoints.AsSpan(0, vertexCount), colored ? colors.AsSpan(0, vertexCount) : default, indices.AsSpan(0, indexCount));
    }

    public void Dispose()
    {
        vertices?.Dispose();
        vertices = null;
    }

    /// <summary>
    /// Compares bits, not values, so 0 and -0 count as different.
    /// </summary>
    private static bool Same<T>(T[] a, T[] b, int count)
        where T : unmanaged =>
        MemoryMarshal.AsBytes(a.AsSpan(0, count)).SequenceEqual(MemoryMarshal.AsBytes(b.AsSpan(0, count)));

    private void Reserve(int vertexRoom, int indexRoom)
    {
        if (vertexRoom > positions.Length)
        {
            // Doubling stops at the limit: with 40,000 places and 41,000 needed, the arrays grow
            // to 65,536, not 80,000.
            vertexRoom = Math.Max(vertexRoom, Math.Min(positions.Length * 2, MostVertices));
            Array.Resize(ref positions, vertexRoom);
            Array.Resize(ref texturePoints, vertexRoom);
            Array.Resize(ref colors, vertexRoom);
        }

        if (indexRoom > indices.Length)
            Array.Resize(ref indices, Math.Max(indexRoom, indices.Length * 2));
    }
}
