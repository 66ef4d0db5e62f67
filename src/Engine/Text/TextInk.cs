/*
 * Turns the settings of a font material into prepared paints and draws a TextPart with them from
 * back to front: outer shadow, outline, face, inner shadow. Draw first calls Refresh, which
 * recomputes paints and measures only if the material, its version or the text size differs from
 * the last call. The paint named layer serves for compositing and for thinning the letters, so
 * each step sets the blend mode and colour it needs before using it. Dispose releases the paints
 * and their blur filters, but not the caller's shader.
 */
using Engine.Drawing;
using SkiaSharp;

namespace Engine.Text;

/// <summary>
/// Draws letters as a font material describes: with a shadow or glow below them, an outline
/// around them, or a wider or softer face.
/// </summary>
internal sealed class TextInk : IDisposable
{
    /// <summary>The distance that a value of 1 in a material stands for, relative to the text size.</summary>
    private const float Reach = 0.1f;

    private readonly SKPaint face = NewPaint();
    private readonly SKPaint outline = NewPaint();
    private readonly SKPaint underlay = NewPaint();
    private readonly SKPaint layer = new();
    private Material? material;
    private int version;
    private float size;
    private Color faceColor;
    private Color outlineColor;
    private Color underlayColor;
    private SKPoint underlayOffset;
    private bool hasOutline;
    private bool hasUnderlay;
    private bool isUnderlayInside;
    /// <summary>
    /// How far the edges of the face are cut back, in canvas units; 0 unless the dilation is
    /// negative.
    /// </summary>
    private float thinning;

    public void Draw(SKCanvas canvas, TextPart part, Color color, SKShader? shader, Material from, float textSize)
    {
        Refresh(from, textSize);

        // While the text fades, shadow and outline must not shine through the letters, so all are drawn opaque and then faded together.
        var isLayered = color.A < 1f && (hasOutline || hasUnderlay);
        if (isLayered)
        {
            layer.BlendMode = SKBlendMode.SrcOver;
            layer.Color = Color.White.WithAlpha(color.A).ToSkia();

            // Without bounds, the layer would be as large as the window, for every half-transparent name in a room.
            canvas.SaveLayer(part.AreaWith(margin: textSize / 2f + underlayOffset.Length), layer);
            // The layer applies the alpha when it is restored. Keeping it here too would fade
            // twice, so that 0.5 would become 0.25.
            color = color.WithAlpha(1f);
        }

        // An inner shadow has to wait for the finished face, so DrawFace takes care of it.
        if (hasUnderlay && !isUnderlayInside)
        {
            underlay.Color = underlayColor.WithAlpha(underlayColor.A * color.A).ToSkia();
            part.Draw(canvas, underlay, underlayOffset.X, underlayOffset.Y);
        }

        if (hasOutline)
        {
            outline.Color = outlineColor.WithAlpha(outlineColor.A * color.A).ToSkia();
            part.Draw(canvas, outline);
        }

        DrawFace(canvas, part, color * faceColor, shader);
        if (isLayered)
            canvas.Restore();
    }

    public void Dispose()
    {
        face.MaskFilter?.Dispose();
        face.Dispose();
        outline.MaskFilter?.Dispose();
        outline.Dispose();
        underlay.MaskFilter?.Dispose();
        underlay.Dispose();
        layer.Dispose();
    }

    private static SKPaint NewPaint() => new() { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };

    private static void Set(SKPaint paint, float growth, float blur)
    {
        paint.Style = growth > 0f ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
        // A stroke is centred on the contour, so only half of its width lies outside: growing by 2
        // needs a width of 4. Negative growth leaves the letters plain here, and DrawFace thins
        // them instead.
        paint.StrokeWidth = Math.Max(0f, growth) * 2f;
        paint.MaskFilter?.Dispose();
        paint.MaskFilter = blur > 0f ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur) : null;
    }

    private void DrawFace(SKCanvas canvas, TextPart part, Color color, SKShader? shader)
    {
        face.Color = color.ToSkia();
        face.Shader = shader;
        // Thinning and inner shadow both act on what is already drawn. The face gets a layer of
        // its own, or they would also change the outline and the background.
        var isCut = thinning > 0f || (hasUnderlay && isUnderlayInside);
        if (isCut)
            canvas.SaveLayer();
        part.Draw(canvas, face);
        // The paint outlives this call, while the shader belongs to the caller, who may dispose of
        // it.
        face.Shader = null;
        if (!isCut)
            return;

        if (thinning > 0f)
        {
            layer.Style = SKPaintStyle.Stroke;
            layer.StrokeWidth = thinning * 2f;
            layer.BlendMode = SKBlendMode.DstOut;
            layer.Color = SKColors.Black;
            part.Draw(canvas, layer);
            layer.Style = SKPaintStyle.Fill;
        }

        if (hasUnderlay && isUnderlayInside)
            DrawInnerShadow(canvas, part, color.A);
        canvas.Restore();
    }

    /// <summary>Draws a shadow inside the letters, where the letter covers a point but its shifted copy does not.</summary>
    private void DrawInnerShadow(SKCanvas canvas, TextPart part, float alpha)
    {
        // The layer is filled with the shadow colour, and the shifted letters are then cut out of
        // it. SrcATop limits the rest to the face when the layer is restored.
        layer.BlendMode = SKBlendMode.SrcATop;
        layer.Color = SKColors.White;
        canvas.SaveLayer(layer);
        canvas.DrawColor(underlayColor.WithAlpha(underlayColor.A * alpha).ToSkia(), SKBlendMode.Src);
        underlay.Color = SKColors.Black;
        underlay.BlendMode = SKBlendMode.DstOut;
        part.Draw(canvas, underlay, underlayOffset.X, underlayOffset.Y);
        // Draw uses the same paint for outer shadows, which need normal blending.
        underlay.BlendMode = SKBlendMode.SrcOver;
        canvas.Restore();
    }

    private void Refresh(Material from, float textSize)
    {
        if (from == material && from.Version == version && textSize == size)
            return;

        material = from;
        version = from.Version;
        size = textSize;
        // At size 40 a unit is 4. A _FaceDilate of 1 is halved to 0.5 and widens the face by 2 on
        // each side, while -1 gives a thinning of 2.
        var unit = Reach * textSize;
        var dilation = from.GetFloat("_FaceDilate") / 2f;
        var outlineWidth = from.GetFloat("_OutlineWidth");
        var softness = from.GetFloat("_OutlineSoftness") * unit / 2f;
        hasOutline = from.HasKeyword("OUTLINE_ON") && outlineWidth > 0f;
        hasUnderlay = from.HasKeyword("UNDERLAY_ON") || from.HasKeyword("UNDERLAY_INNER");
        isUnderlayInside = from.HasKeyword("UNDERLAY_INNER");
        thinning = Math.Max(0f, -dilation) * unit;
        faceColor = from.GetColor("_FaceColor");
        outlineColor = from.GetColor("_OutlineColor", Color.Black);
        underlayColor = from.GetColor("_UnderlayColor", Color.Black.WithAlpha(0.5f));
        // Offsets in the material count upwards, but y on the canvas points down.
        underlayOffset = new SKPoint(from.GetFloat("_UnderlayOffsetX") * unit, -from.GetFloat("_UnderlayOffsetY") * unit);

        // The outline lies below the face, so it must reach past the widened face by its own
        // width. Softness blurs only the outermost edge, which is the outline's if there is one.
        // An outer shadow copies that edge too, an inner one only the face.
        var edge = hasOutline ? outlineWidth + dilation : dilation;
        Set(face, dilation * unit, hasOutline ? 0f : softness);
        Set(outline, edge * unit, softness);
        Set(underlay, ((isUnderlayInside ? dilation : edge) + from.GetFloat("_UnderlayDilate") / 2f) * unit, from.GetFloat("_UnderlaySoftness") * unit / 2f);
    }
}
