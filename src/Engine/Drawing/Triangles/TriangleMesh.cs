using System.Numerics;

namespace Engine.Drawing;

/// <summary>Flat triangles with a colour and a texture point at each corner, kept ready for drawing.</summary>
public sealed class TriangleMesh : IDisposable
{
    private readonly VertexBuffer buffer = new();
    private Vector2[] positions = [];
    private Vector2[] texturePoints = [];
    private Color[] colors = [];
    private ushort[] indices = [];
    private int vertexCount;
    private int indexCount;
    private int quadCount;
    private Brush bufferedBrush;
    private bool isBuffered;
    private Signature? signature;

    public bool IsEmpty => indexCount == 0;

    public int VertexCount => vertexCount;

    public ReadOnlySpan<Vector2> Positions => positions.AsSpan(0, vertexCount);

    /// <summary>The points of the texture at each corner, in pixels from the upper-left corner.</summary>
    public ReadOnlySpan<Vector2> TexturePoints => texturePoints.AsSpan(0, vertexCount);

    public ReadOnlySpan<Color> Colors => colors.AsSpan(0, vertexCount);

    public ReadOnlySpan<ushort> Indices => indices.AsSpan(0, indexCount);

    /// <summary>The number of rectangles, if the mesh consists only of upright rectangles; otherwise 0.</summary>
    internal int QuadCount => vertexCount == quadCount * 4 && indexCount == quadCount * 6 ? quadCount : 0;

    /// <summary>
    /// The number of texture pixels per unit. Set it if the first triangle is not typical of the
    /// mesh; otherwise that one is measured.
    /// </summary>
    internal float? TexelsPerUnit { get; set; }

    /// <summary>A hash of all corners and triangles.</summary>
    internal ulong Signature
    {
        get
        {
            if (signature is { } known)
                return known.Value;

            var made = default(Signature);
            made.Add(Positions);
            made.Add(TexturePoints);
            made.Add(Colors);
            made.Add(Indices);
            signature = made;
            return made.Value;
        }
    }

    /// <summary>The number of texture pixels per square unit, measured at the first triangle unless <see cref="TexelsPerUnit"/> is set.</summary>
    internal float TexelsPerSquareUnit
    {
        get
        {
            if (TexelsPerUnit is { } stated)
                return stated * stated;

            var (a, b, c) = (indices[0], indices[1], indices[2]);
            var units = Cross(positions[b] - positions[a], positions[c] - positions[a]);
            var texels = Cross(texturePoints[b] - texturePoints[a], texturePoints[c] - texturePoints[a]);
            return MathF.Abs(texels / units);

            static float Cross(Vector2 u, Vector2 v) => u.X * v.Y - u.Y * v.X;
        }
    }

    /// <summary>Removes all triangles. The memory is kept for new ones.</summary>
    public void Clear()
    {
        vertexCount = 0;
        indexCount = 0;
        quadCount = 0;
        MarkChanged();
    }

    /// <summary>
    /// Adds a corner and returns its index. The texture point is in pixels from the texture's
    /// upper-left corner; see <see cref="Texture.ToPixels"/>.
    /// </summary>
    public int AddVertex(Vector2 position, Vector2 texturePoint, Color color)
    {
        ReserveVertices(1);
        positions[vertexCount] = position;
        texturePoints[vertexCount] = texturePoint;
        colors[vertexCount] = color;
        MarkChanged();
        return vertexCount++;
    }

    public void AddTriangle(int a, int b, int c)
    {
        ReserveIndices(3);
        indices[indexCount++] = checked((ushort)a);
        indices[indexCount++] = checked((ushort)b);
        indices[indexCount++] = checked((ushort)c);
        MarkChanged();
    }

    /// <summary>Adds a piece in one colour.</summary>
    /// <param name="points">The corners.</param>
    /// <param name="pointsInTexture">The texture points of these corners.</param>
    /// <param name="color">The colour.</param>
    /// <param name="triangles">Three numbers of corners for each triangle, counted within the piece.</param>
    public void AddPiece(ReadOnlySpan<Vector2> points, ReadOnlySpan<Vector2> pointsInTexture, Color color, ReadOnlySpan<int> triangles)
    {
        var first = vertexCount;
        ReserveVertices(points.Length);
        points.CopyTo(positions.AsSpan(first));
        pointsInTexture.CopyTo(texturePoints.AsSpan(first));
        colors.AsSpan(first, points.Length).Fill(color);
        vertexCount += points.Length;

        ReserveIndices(triangles.Length);
        foreach (var corner in triangles)
            indices[indexCount++] = checked((ushort)(first + corner));
        MarkChanged();
    }

    /// <summary>Adds an upright rectangle. The texture points are those at its lower-left and upper-right corners.</summary>
    public void AddQuad(Rect area, Vector2 textureMin, Vector2 textureMax, Color color)
    {
        var first = AddVertex(area.Min, textureMin, color);
        AddVertex(new Vector2(area.XMin, area.YMax), new Vector2(textureMin.X, textureMax.Y), color);
        AddVertex(area.Max, textureMax, color);
        AddVertex(new Vector2(area.XMax, area.YMin), new Vector2(textureMax.X, textureMin.Y), color);
        AddTriangle(first, first + 1, first + 2);
        AddTriangle(first, first + 2, first + 3);
        quadCount++;
    }

    /// <summary>Returns one of the upright rectangles as it was added.</summary>
    internal (Rect Area, Vector2 TextureMin, Vector2 TextureMax, Color Color) QuadAt(int number)
    {
        var (lowerLeft, upperRight) = (number * 4, number * 4 + 2);
        var area = new Rect(positions[lowerLeft], positions[upperRight] - positions[lowerLeft]);
        return (area, texturePoints[lowerLeft], texturePoints[upperRight], colors[lowerLeft]);
    }

    /// <summary>Swaps left and right about the given x.</summary>
    public void Mirror(float center)
    {
        for (var i = 0; i < vertexCount; i++)
            positions[i].X = 2f * center - positions[i].X;

        quadCount = 0;
        MarkChanged();
    }

    public void Dispose()
    {
        buffer.Dispose();
        isBuffered = false;
    }

    internal VertexBuffer ToBuffer(in Brush brush)
    {
        if (!isBuffered || brush.Tint != bufferedBrush.Tint || brush.TextureScale != bufferedBrush.TextureScale || brush.TextureOffset != bufferedBrush.TextureOffset)
        {
            buffer.Clear();
            buffer.Add(this, brush, Matrix3x2.Identity);
            (bufferedBrush, isBuffered) = (brush with { Texture = null, Filter = null }, true);
        }

        return buffer;
    }

    private void MarkChanged() => (isBuffered, signature) = (false, null);

    private void ReserveVertices(int count)
    {
        if (vertexCount + count <= positions.Length)
            return;

        var room = Math.Max(vertexCount + count, Math.Max(4, vertexCount * 2));
        Array.Resize(ref positions, room);
        Array.Resize(ref texturePoints, room);
        Array.Resize(ref colors, room);
    }

    private void ReserveIndices(int count)
    {
        if (indexCount + count > indices.Length)
            Array.Resize(ref indices, Math.Max(indexCount + count, Math.Max(6, indexCount * 2)));
    }
}
