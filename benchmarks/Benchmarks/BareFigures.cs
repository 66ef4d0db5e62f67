/*
 * Draws the crowd, names and buttons of Figures straight onto a Skia canvas, as the yardstick for
 * the engine's frame. The constructor prepares all that stays the same: shaders, text blobs,
 * texture corners and button meshes. Draw then works out the piece positions for the given time
 * and paints figures, names and buttons in that order, so later ones cover earlier ones. One paint
 * and one position buffer are shared by all these calls, so Draw must not run twice at once.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using SkiaSharp;

namespace Benchmarks;

/// <summary>The same picture as it would be drawn without an engine: one call a figure, a name, a button, and nothing else.</summary>
internal sealed class BareFigures
{
    /// <summary>
    /// Two triangles over corners ordered lower-left, upper-left, upper-right, lower-right.
    /// SetCorners and TextureCorners must both keep that order, or the picture twists.
    /// </summary>
    private static readonly ushort[] OneQuad = [0, 1, 2, 0, 2, 3];

    private readonly SKShader[] shaders;
    private readonly (SKTextBlob Letters, float Width)[] names;
    private readonly SKVertices[] buttons;
    private readonly SKPoint[] positions = new SKPoint[Figures.Pieces * 4];
    private readonly SKPoint[] texturePoints;
    private readonly SKColor[] colors = [.. Enumerable.Repeat(SKColors.White, Figures.Pieces * 4)];
    /// <summary>
    /// Shifts the quad by four corners for each piece: piece 1 gets 4, 5, 6, 4, 6, 7.
    /// </summary>
    private readonly ushort[] indices = [.. Enumerable.Range(0, Figures.Pieces).SelectMany(piece => OneQuad.Select(index => (ushort)(piece * 4 + index)))];
    private readonly SKPaint paint = new() { IsAntialias = true, Color = SKColors.White };

    public BareFigures(IReadOnlyList<Texture> atlases)
    {
        var sampling = new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear);
        shaders = [.. atlases.Select(atlas => atlas.Image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, sampling))];
        // Taken from the first atlas but used for every figure, which holds as long as all atlases
        // share one size and cell layout.
        texturePoints = [.. Enumerable.Range(0, Figures.Pieces).SelectMany(piece => TextureCorners(atlases[0], piece))];

        using var typeface = SKTypeface.FromFile(Path.Combine(App.Fonts.Folder, "OpenSans-Regular.ttf"));
        using var font = new SKFont(typeface, Figures.TextSize) { Subpixel = true };
        names = [.. Enumerable.Range(0, Figures.Count).Select(Figures.NameOf).Select(name => (SKTextBlob.Create(name, font)!, font.MeasureText(name)))];
        buttons = [.. Enumerable.Range(0, Figures.Buttons).Select(button => SKVertices.CreateCopy(
            SKVertexMode.Triangles, Corners(ToScreen(Figures.PlaceOfButton(button)), 0f), TextureCorners(atlases[0], button % Figures.Pieces), colors[..4], OneQuad))];
    }

    public void Draw(SKCanvas canvas, double time)
    {
        canvas.Clear(SKColors.Black);
        for (var figure = 0; figure < Figures.Count; figure++)
        {
            var origin = Figures.PlaceOf(figure, time);
            for (var piece = 0; piece < Figures.Pieces; piece++)
            {
                var (place, turn) = Figures.PoseOf(piece, time);
                SetCorners(positions.AsSpan(piece * 4, 4), ToScreen(origin + place), turn);
            }

            // Copies the buffer, which the next figure overwrites.
            using var vertices = SKVertices.CreateCopy(SKVertexMode.Triangles, positions, texturePoints, colors, indices);
            paint.Shader = shaders[figure];
            canvas.DrawVertices(vertices, SKBlendMode.Modulate, paint);
        }

        // Without a shader the letters take the paint's white instead of an atlas.
        paint.Shader = null;
        for (var figure = 0; figure < Figures.Count; figure++)
        {
            var at = ToScreen(Figures.PlaceOf(figure, time) + Figures.LabelPlace);
            canvas.DrawText(names[figure].Letters, at.X - names[figure].Width / 2f, at.Y, paint);
        }

        for (var button = 0; button < Figures.Buttons; button++)
        {
            // Buttons go round the atlases and cells separately: button 30 takes atlas 6 and cell
            // 30.
            paint.Shader = shaders[button % Figures.Count];
            canvas.DrawVertices(buttons[button], SKBlendMode.Modulate, paint);
        }
    }

    /// <summary>
    /// From y up around the middle to y down from the upper-left corner: (0, 0) becomes (640, 360).
    /// </summary>
    private static Vector2 ToScreen(Vector2 place) => new(Figures.Width / 2f + place.X, Figures.Height / 2f - place.Y);

    private static SKPoint[] TextureCorners(Texture atlas, int piece)
    {
        // Cells count y from the bottom, the image from the top. Cell 9 spans y 32 to 64, which in
        // an atlas 256 high is 224 down to 192.
        var cell = Figures.CellOf(piece);
        return
        [
            new(cell.XMin, atlas.Height - cell.YMin), new(cell.XMin, atlas.Height - cell.YMax),
            new(cell.XMax, atlas.Height - cell.YMax), new(cell.XMax, atlas.Height - cell.YMin),
        ];
    }

    private static SKPoint[] Corners(Vector2 middle, float turn)
    {
        var corners = new SKPoint[4];
        SetCorners(corners, middle, turn);
        return corners;
    }

    private static void SetCorners(Span<SKPoint> corners, Vector2 middle, float turn)
    {
        var (sin, cos) = MathF.SinCos(turn);
        // Half-sides of the turned square with y pointing down, hence the negative signs: a
        // positive turn goes anticlockwise on the picture, as it does in FigureScene.
        var (across, up) = (new Vector2(cos, -sin) * Figures.CellSide / 2f, new Vector2(-sin, -cos) * Figures.CellSide / 2f);
        corners[0] = Point(middle - across - up);
        corners[1] = Point(middle - across + up);
        corners[2] = Point(middle + across + up);
        corners[3] = Point(middle + across - up);

        static SKPoint Point(Vector2 at) => new(at.X, at.Y);
    }
}
