/*
 * Collects corners in parallel lists and triangles as triples of corner indices, then turns them
 * into one native vertex object for drawing. AddVertex returns the index that AddTriangle expects,
 * and AddQuad combines both. ToVertices builds the native object on demand and keeps it together
 * with its tint.
 */
using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Flat triangles with a colour and a texture point at each corner, kept ready for drawing.</summary>
public sealed class TriangleMesh : IDisposable
{
    /// <summary>
    /// Entry i of positions, texturePoints and colors describes the same corner, so the three lists
    /// must grow and shrink together.
    /// </summary>
    private readonly List<SKPoint> positions = [];
    private readonly List<SKPoint> texturePoints = [];
    private readonly List<Color> colors = [];
    private readonly List<ushort> indices = [];
    /// <summary>
    /// Owned by the mesh: callers of ToVertices must not dispose it, and it dies with the next
    /// AddVertex, Clear or change of tint.
    /// </summary>
    private SKVertices? vertices;
    private Color verticesTint;

    public bool IsEmpty => indices.Count == 0;

    public int VertexCount => positions.Count;

    public void Clear()
    {
        positions.Clear();
        texturePoints.Clear();
        colors.Clear();
        indices.Clear();
        Forget();
    }

    /// <summary>Adds a corner. Texture points are in pixels from the texture's upper-left corner, as <see cref="Texture.ToPixels"/> gives them.</summary>
    public int AddVertex(Vector2 position, Vector2 texturePoint, Color color)
    {
        positions.Add(new SKPoint(position.X, position.Y));
        texturePoints.Add(new SKPoint(texturePoint.X, texturePoint.Y));
        colors.Add(color);
        Forget();
        return positions.Count - 1;
    }

    public void AddTriangle(int a, int b, int c)
    {
        indices.Add((ushort)a);
        indices.Add((ushort)b);
        indices.Add((ushort)c);
    }

    /// <summary>Adds a rectangle; the texture points belong to its lower-left and upper-right corners.</summary>
    public void AddQuad(Rect area, Vector2 textureMin, Vector2 textureMax, Color color)
    {
        var first = AddVertex(area.Min, textureMin, color);
        AddVertex(new Vector2(area.XMin, area.YMax), new Vector2(textureMin.X, textureMax.Y), color);
        AddVertex(area.Max, textureMax, color);
        AddVertex(new Vector2(area.XMax, area.YMin), new Vector2(textureMax.X, textureMin.Y), color);
        // The halves share the diagonal from lower-left to upper-right. With first = 4, the
        // indices are 4, 5, 6 and 4, 6, 7.
        AddTriangle(first, first + 1, first + 2);
        AddTriangle(first, first + 2, first + 3);
    }

    public SKVertices ToVertices(Color tint)
    {
        if (vertices is not null && tint == verticesTint)
            return vertices;

        vertices?.Dispose();
        verticesTint = tint;
        // The tint goes only into this copy; the stored colours stay untinted for the next tint.
        var tinted = new SKColor[colors.Count];
        for (var i = 0; i < tinted.Length; i++)
            tinted[i] = (colors[i] * tint).ToSkia();
        return vertices = SKVertices.CreateCopy(
            SKVertexMode.Triangles, positions.ToArray(), texturePoints.ToArray(), tinted, indices.ToArray());
    }

    public void Dispose() => Forget();

    private void Forget()
    {
        vertices?.Dispose();
        // Without this, ToVertices could return the disposed object.
        vertices = null;
    }
}
