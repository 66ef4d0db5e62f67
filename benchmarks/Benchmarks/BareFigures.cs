using System.Numerics;
using Engine;
using Engine.Drawing;
using SkiaSharp;

namespace Benchmarks;

/// <summary>The crowd as it would be drawn without an engine: one call a figure and nothing else.</summary>
internal sealed class BareFigures(IReadOnlyList<Texture> atlases)
{
    private readonly SKShader[] shaders = [.. atlases.Select(atlas => atlas.Image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear)))];
    private readonly SKPoint[] positions = new SKPoint[Figures.Pieces * 4];
    private readonly SKPoint[] texturePoints = [.. Enumerable.Range(0, Figures.Pieces).SelectMany(piece => Corners(atlases[0], Figures.CellOf(piece)))];
    private readonly SKColor[] colors = [.. Enumerable.Repeat(SKColors.White, Figures.Pieces * 4)];
    private readonly ushort[] indices = [.. Enumerable.Range(0, Figures.Pieces).SelectMany(piece => Quad(piece * 4))];
    private readonly SKPaint paint = new();

    public void Draw(SKCanvas canvas, double time)
    {
        var center = App.Screen.Size / 2f;
        canvas.Clear(SKColors.Black);
        for (var figure = 0; figure < Figures.Count; figure++)
        {
            var origin = center + Figures.PlaceOf(figure, time) * new Vector2(1f, -1f);
            for (var piece = 0; piece < Figures.Pieces; piece++)
            {
                var (place, turn) = Figures.PoseOf(piece, time);
                var (sin, cos) = MathF.SinCos(turn);
                var middle = origin + place * new Vector2(1f, -1f);
                var (across, up) = (new Vector2(cos, -sin) * 16f, new Vector2(-sin, -cos) * 16f);
                Set(piece * 4, middle - across - up);
                Set(piece * 4 + 1, middle - across + up);
                Set(piece * 4 + 2, middle + across + up);
                Set(piece * 4 + 3, middle + across - up);
            }

            using var vertices = SKVertices.CreateCopy(SKVertexMode.Triangles, positions, texturePoints, colors, indices);
            paint.Shader = shaders[figure];
            canvas.DrawVertices(vertices, SKBlendMode.Modulate, paint);
        }
    }

    private static SKPoint[] Corners(Texture atlas, Rect cell) =>
    [
        new(cell.XMin, atlas.Height - cell.YMin), new(cell.XMin, atlas.Height - cell.YMax),
        new(cell.XMax, atlas.Height - cell.YMax), new(cell.XMax, atlas.Height - cell.YMin),
    ];

    private static ushort[] Quad(int first) =>
        [(ushort)first, (ushort)(first + 1), (ushort)(first + 2), (ushort)first, (ushort)(first + 2), (ushort)(first + 3)];

    private void Set(int corner, Vector2 at) => positions[corner] = new SKPoint(at.X, at.Y);
}
