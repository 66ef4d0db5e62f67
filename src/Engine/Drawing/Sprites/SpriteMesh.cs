using System.Numerics;

namespace Engine.Drawing;

/// <summary>Builds meshes in which a sprite fills a rectangle in various ways, for both the world and the user interface.</summary>
public static class SpriteMesh
{
    private const int MostTiles = 4000;

    public static void AddSimple(TriangleMesh mesh, Sprite sprite, Rect area)
    {
        var (min, max) = TextureCorners(sprite);
        if (sprite.Padding != Vector4.Zero)
        {
            var scale = area.Size / sprite.PixelSize;
            var (edges, ends) = (sprite.Padding, area.Max);
            area = Rect.FromEdges(
                area.XMin + edges.X * scale.X, area.YMin + edges.Y * scale.Y, ends.X - edges.Z * scale.X, ends.Y - edges.W * scale.Y);
        }

        mesh.AddQuad(area, min, max, Color.White);
    }

    /// <summary>
    /// Keeps the size of the corners and stretches everything between them. If the rectangle is
    /// too small for the corners, they shrink.
    /// </summary>
    public static void AddSliced(TriangleMesh mesh, Sprite sprite, Rect area, float unitsPerPixel, bool fillCenter = true)
    {
        Span<float> x = stackalloc float[4];
        Span<float> y = stackalloc float[4];
        Span<float> u = stackalloc float[4];
        Span<float> v = stackalloc float[4];
        Cuts(sprite, area, unitsPerPixel, x, y, u, v);
        var (middleU, middleV) = (Middle(x, u, unitsPerPixel), Middle(y, v, unitsPerPixel));
        for (var row = 0; row < 3; row++)
        {
            for (var column = 0; column < 3; column++)
            {
                if (column == 1 && row == 1 && !fillCenter)
                    continue;

                var (u0, u1) = column == 1 ? middleU : (u[column], u[column + 1]);
                var (v0, v1) = row == 1 ? middleV : (v[row], v[row + 1]);
                AddPart(mesh, x[column], x[column + 1], y[row], y[row + 1], u0, u1, v0, v1);
            }
        }
    }

    /// <summary>
    /// Fills the rectangle with repetitions of the sprite's middle part, beginning at the lower-left corner. The sides of the
    /// border are repeated along the edges.
    /// </summary>
    /// <param name="phase">The point of the pattern that is at the lower-left corner.</param>
    public static void AddTiled(TriangleMesh mesh, Sprite sprite, Rect area, float unitsPerPixel, bool fillCenter = true, Vector2 phase = default)
    {
        Span<float> x = stackalloc float[4];
        Span<float> y = stackalloc float[4];
        Span<float> u = stackalloc float[4];
        Span<float> v = stackalloc float[4];
        Cuts(sprite, area, unitsPerPixel, x, y, u, v);

        var tile = new Vector2(u[2] - u[1], v[1] - v[2]) * unitsPerPixel;
        var room = new Vector2(x[2] - x[1], y[2] - y[1]);
        tile = new Vector2(tile.X > 0f ? tile.X : room.X, tile.Y > 0f ? tile.Y : room.Y);
        var tiles = room.X / tile.X * (room.Y / tile.Y);
        if (tiles > MostTiles)
            tile *= MathF.Sqrt(tiles / MostTiles);

        for (var row = 0; row < 3; row++)
        {
            for (var column = 0; column < 3; column++)
            {
                if (column == 1 && row == 1 && !fillCenter)
                    continue;

                var step = new Vector2(column == 1 ? tile.X : x[column + 1] - x[column], row == 1 ? tile.Y : y[row + 1] - y[row]);
                AddTiles(
                    mesh, Rect.FromEdges(x[column], y[row], x[column + 1], y[row + 1]), step, phase * new Vector2(column % 2, row % 2),
                    new Vector2(u[column], v[row]), new Vector2(u[column + 1], v[row + 1]));
            }
        }
    }

    /// <summary>The points of the texture at the sprite's lower-left and upper-right corners.</summary>
    public static (Vector2 Min, Vector2 Max) TextureCorners(Sprite sprite)
    {
        var height = sprite.Texture.Height;
        return (new Vector2(sprite.Area.XMin, height - sprite.Area.YMin), new Vector2(sprite.Area.XMax, height - sprite.Area.YMax));
    }

    private static void Cuts(Sprite sprite, Rect area, float unitsPerPixel, Span<float> x, Span<float> y, Span<float> u, Span<float> v)
    {
        var border = sprite.Border;
        var (min, max) = TextureCorners(sprite);
        Cut(area.XMin, area.XMax, border.X * unitsPerPixel, border.Z * unitsPerPixel, x);
        Cut(area.YMin, area.YMax, border.Y * unitsPerPixel, border.W * unitsPerPixel, y);
        u[0] = min.X;
        u[1] = min.X + border.X;
        u[2] = max.X - border.Z;
        u[3] = max.X;
        v[0] = min.Y;
        v[1] = min.Y - border.Y;
        v[2] = max.Y + border.W;
        v[3] = max.Y;
    }

    private static void Cut(float from, float to, float first, float last, Span<float> cuts)
    {
        var shrink = first + last > to - from ? MathF.Max(0f, to - from) / (first + last) : 1f;
        cuts[0] = from;
        cuts[1] = from + first * shrink;
        cuts[2] = to - last * shrink;
        cuts[3] = to;
    }

    /// <summary>
    /// Returns the part of the texture between the borders. If it were squeezed into a narrow
    /// strip, graphics cards would use a smaller copy of the texture, in which the borders have
    /// blurred into it. A narrow strip therefore shows only as much as fits.
    /// </summary>
    private static (float From, float To) Middle(ReadOnlySpan<float> cuts, ReadOnlySpan<float> texture, float unitsPerPixel)
    {
        var length = texture[2] - texture[1];
        var room = (cuts[2] - cuts[1]) / unitsPerPixel;
        var surplus = MathF.CopySign(MathF.Max(0f, MathF.Abs(length) - room) / 2f, length);
        return (texture[1] + surplus, texture[2] - surplus);
    }

    private static void AddTiles(TriangleMesh mesh, Rect area, Vector2 step, Vector2 phase, Vector2 textureMin, Vector2 textureMax)
    {
        if (area.Width <= 0f || area.Height <= 0f || step.X <= 0f || step.Y <= 0f)
            return;

        // A tiny remainder at the far edges comes from rounding and gets no tile.
        var start = area.Min - new Vector2(Maths.Repeat(phase.X, step.X), Maths.Repeat(phase.Y, step.Y));
        for (var y = start.Y; y < area.YMax - step.Y * 1e-4f; y += step.Y)
        {
            for (var x = start.X; x < area.XMax - step.X * 1e-4f; x += step.X)
            {
                var tile = new Vector2(x, y);
                var (from, to) = (Vector2.Max(tile, area.Min), Vector2.Min(tile + step, area.Max));
                var (first, last) = (Vector2.Lerp(textureMin, textureMax, (from - tile) / step), Vector2.Lerp(textureMin, textureMax, (to - tile) / step));
                AddPart(mesh, from.X, to.X, from.Y, to.Y, first.X, last.X, first.Y, last.Y);
            }
        }
    }

    private static void AddPart(TriangleMesh mesh, float x0, float x1, float y0, float y1, float u0, float u1, float v0, float v1)
    {
        if (x1 > x0 && y1 > y0)
            mesh.AddQuad(Rect.FromEdges(x0, y0, x1, y1), new Vector2(u0, v0), new Vector2(u1, v1), Color.White);
    }
}
