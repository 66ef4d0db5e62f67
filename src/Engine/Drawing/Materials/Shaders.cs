/*
 * Maps shader names to the functions that paint with them. A Material looks its shader up through
 * Find and calls the paint function when it is drawn; the function reads the material's values,
 * builds a Brush and passes the mesh to the context. Most variants differ only in that brush,
 * while blurring adds a canvas layer and the colourable shaders first obtain a recoloured picture
 * from ColouredPictures.
 */
using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>All shaders, found by the names that content and code use.</summary>
public static class Shaders
{
    public const string MainTexture = "_MainTex";

    private const string TintColor = "_Color";
    private const string FillColor = "_FillColor";
    private const string FillPhase = "_FillPhase";
    private const string Blend = "_Blend";
    private const string OverallTransition = "_OverallTransition";

    /// <summary>The widest blur, relative to the height of the picture.</summary>
    private const float WidestBlur = 0.012f;

    /// <summary>How fast water flows, in widths of its texture per second.</summary>
    private const double FlowSpeed = 0.02;

    private static readonly Color Moonlight = new(0.32f, 0.4f, 0.68f);

    /// <summary>
    /// Names in BuiltIn must be unique, since ToDictionary throws on a duplicate. Find relies on
    /// the entry for Material.Plain being present.
    /// </summary>
    private static readonly StaticState<Dictionary<string, Shader>> Known = new(() => BuiltIn().ToDictionary(shader => shader.Name));

    /// <summary>
    /// Replaces a shader of the same name. Materials hold on to the shader they found, so existing
    /// ones keep the former until their shader name changes.
    /// </summary>
    public static void Register(Shader shader) => Known.Value[shader.Name] = shader;

    /// <summary>Returns the shader with the given name, or the default shader if there is none.</summary>
    public static Shader Find(string name) =>
        Known.Value.TryGetValue(name, out var shader) ? shader : Known.Value[Material.Plain];

    /// <summary>
    /// The value names after each paint function answer Material.Has; they do not limit what the
    /// function reads.
    /// </summary>
    private static IEnumerable<Shader> BuiltIn()
    {
        yield return new Shader(Material.Plain, PaintPlain, MainTexture, TintColor);
        yield return new Shader("Avatar/Normal", PaintPlain, MainTexture, TintColor);
        yield return new Shader("Avatar/Transparent", PaintPlain, MainTexture, TintColor);
        yield return new Shader("Avatar/Fill", PaintFilled, MainTexture, TintColor, FillColor, FillPhase);
        yield return new Shader("Skeleton", PaintPlain, MainTexture, TintColor);
        yield return new Shader("Blur", PaintBlurred, MainTexture, Blend);
        yield return new Shader("Custom/VColorOpaque", PaintVertexColors);
        yield return new Shader("Unlit/Color", PaintOneColor, TintColor);
        yield return new Shader("Unlit/VectorGradient", PaintPlain, MainTexture);
        yield return new Shader("Unlit/Transparent Cutout Tinted Flow", PaintWater, MainTexture, TintColor, OverallTransition);
        foreach (var (name, layout) in ColourableLayouts.ByShader)
        {
            yield return new Shader(
                name, (context, mesh, texture, tint, material) => PaintColoured(context, mesh, texture, tint, material, layout), ColourableLayouts.Properties);
        }

        yield return new Shader("VYX/ColourableMask", PaintPlain, MainTexture);
    }

    private static void PaintPlain(DrawContext context, TriangleMesh mesh, Texture? texture, Color tint, Material material) =>
        context.DrawTriangles(mesh, BrushOf(texture, tint, material));

    /// <summary>Returns a brush with the texture, the colour and the texture placement of a material.</summary>
    private static Brush BrushOf(Texture? texture, Color tint, Material material)
    {
        var brush = new Brush(texture, tint * material.GetColor(TintColor));
        var (offset, scale) = (material.GetTextureOffset(MainTexture), material.GetTextureScale(MainTexture));
        // Without a texture, or with the neutral placement, the brush keeps its own defaults and
        // does not repeat.
        if (texture is null || (offset == Vector2.Zero && scale == Vector2.One))
            return brush;

        // Offsets count from the bottom of the texture, texture points from the top.
        var size = new Vector2(texture.Width, texture.Height);
        // With a texture 200 high, scale 0.5 and offset 0, the vertical offset is 200 * (1 - 0.5 -
        // 0) = 100, which selects the lower half.
        return brush with { TextureScale = scale, TextureOffset = size * new Vector2(offset.X, 1f - scale.Y - offset.Y), Repeats = true };
    }

    /// <summary>Mixes the picture with the fill colour. Transparent parts stay transparent.</summary>
    private static void PaintFilled(DrawContext context, TriangleMesh mesh, Texture? texture, Color tint, Material material)
    {
        // The filter is kept until the material's version changes, so it may depend on nothing but
        // the material's values. The static lambda prevents capturing the tint or the context.
        var filter = material.KeepFilter(static m =>
        {
            var fill = m.GetColor(FillColor);
            var phase = Maths.Clamp01(m.GetFloat(FillPhase));
            var rest = 1f - phase;
            // Each colour row computes own * rest + fill * phase, and the last row passes alpha
            // through. With phase 0.25, a red of 0.8 and a fill of 0.4 give 0.6 + 0.1 = 0.7.
            return SKColorFilter.CreateColorMatrix(
            [
                rest, 0f, 0f, 0f, fill.R * phase,
                0f, rest, 0f, 0f, fill.G * phase,
                0f, 0f, rest, 0f, fill.B * phase,
                0f, 0f, 0f, 1f, 0f,
            ]);
        });
        context.DrawTriangles(mesh, BrushOf(texture, tint, material) with { Filter = filter });
    }

    private static void PaintBlurred(DrawContext context, TriangleMesh mesh, Texture? texture, Color tint, Material material)
    {
        // The blur grows with the picture's height to look alike at different sizes: a blend of
        // 0.5 at a height of 1000 gives 0.5 * 0.012 * 1000 = 6.
        var sigma = Maths.Clamp01(material.GetFloat(Blend)) * WidestBlur * context.PixelHeight;
        var brush = BrushOf(texture, tint, material);
        // So small a blur would hardly show, so the layer is spared.
        if (sigma < 0.1f)
        {
            context.DrawTriangles(mesh, brush);
            return;
        }

        var canvas = context.CanvasFor(sigma);
        var plane = canvas.TotalMatrix;
        using var blur = SKImageFilter.CreateBlur(sigma, sigma, SKShaderTileMode.Clamp);
        using var paint = new SKPaint { ImageFilter = blur };
        // Skia scales an image filter by the matrix in force when the layer is saved. Resetting it
        // first keeps sigma in canvas pixels; the plane is then set again for the triangles.
        canvas.ResetMatrix();
        canvas.SaveLayer(paint);
        canvas.SetMatrix(plane);
        context.DrawTriangles(mesh, brush);
        canvas.Restore();
        // Restore brings back the matrix from the time of SaveLayer, which is the identity, so the
        // plane must be set once more for whatever is drawn next.
        canvas.SetMatrix(plane);
    }

    /// <summary>
    /// Ignores the texture and the material's colour, leaving the mesh's own colours and the tint.
    /// </summary>
    private static void PaintVertexColors(DrawContext context, TriangleMesh mesh, Texture? texture, Color tint, Material material) =>
        context.DrawTriangles(mesh, new Brush(null, tint));

    private static void PaintOneColor(DrawContext context, TriangleMesh mesh, Texture? texture, Color tint, Material material) =>
        context.DrawTriangles(mesh, new Brush(null, tint * material.GetColor(TintColor)));

    /// <summary>Draws water that flows slowly sideways, in the light of day or night.</summary>
    private static void PaintWater(DrawContext context, TriangleMesh mesh, Texture? texture, Color tint, Material material)
    {
        // A material without this value gets 1, which is plain white light; 0 gives moonlight.
        var light = Color.Lerp(Moonlight, Color.White, material.GetFloat(OverallTransition, 1f));
        var brush = BrushOf(texture, tint * light, material);
        if (texture is not null)
        {
            var width = (double)texture.Width;
            // Computed in double and wrapped at the texture's width, so the float stays precise
            // however long the clock runs. A width of 512 gives 102.4 after 10 seconds and starts
            // over at 50.
            var flow = (float)(App.Clock.Time * FlowSpeed * width % width);
            brush = brush with { TextureOffset = brush.TextureOffset + new Vector2(flow, 0f), Repeats = true };
            // The water moves with the clock and not through a changed value, so nothing else here
            // would report the change to the stage.
            App.Stage.MarkChanged();
        }

        context.DrawTriangles(mesh, brush);
    }

    private static void PaintColoured(
        DrawContext context, TriangleMesh mesh, Texture? texture, Color tint, Material material, ColourableLayout layout)
    {
        // A layout of four cells needs a texture of, say, 64 by 256. Other proportions cannot be
        // cut into cells and are drawn as an ordinary picture.
        if (texture is null || !layout.Fits(texture))
        {
            PaintPlain(context, mesh, texture, tint, material);
            return;
        }

        var coloured = ColouredPictures.Get(texture, layout, material);
        // The result is only one cell high: a texture of 64 by 256 yields a picture of 64 by 64
        // and a scale of (1, 0.25). A gradient keeps its size, so its scale is (1, 1).
        var scale = new Vector2(coloured.Width, coloured.Height) / new Vector2(texture.Width, texture.Height);
        context.DrawTriangles(mesh, new Brush(coloured, tint) { TextureScale = scale });
    }
}
