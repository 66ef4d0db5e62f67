using System.Numerics;
using Engine.Drawing;
using SkiaSharp;

namespace Engine.UI;

/// <summary>Shows the objects below its own only inside its rectangle.</summary>
public sealed class RectMask : Component, IHitFilter, IClip
{
    private static readonly SKColor[] Clearing = [SKColors.Transparent, SKColors.White];

    private Vector4 fades;
    private bool isLayered;

    /// <summary>How far the objects fade out towards the left, bottom, right and upper edge, in units of the rectangle.</summary>
    public Vector4 Fades
    {
        get => fades;
        set
        {
            if (value == fades)
                return;

            fades = value;
            App.Stage.MarkChanged();
        }
    }

    public bool Accepts(Vector2 screenPoint, Camera? camera) => ScreenPoint.IsInside(RectTransform, screenPoint, camera);

    void IClip.Open(DrawContext context)
    {
        context.CanvasFor(true).Save();
        isLayered = IsActiveAndEnabled && fades != Vector4.Zero;
        if (!IsActiveAndEnabled)
            return;

        context.SetPlane(Transform.LocalToWorld);
        var canvas = context.CanvasFor((RectTransform.Area, fades));
        canvas.ClipRect(RectTransform.Area.ToSkia(), antialias: true);
        if (isLayered)
            canvas.SaveLayer();
    }

    void IClip.Close(DrawContext context)
    {
        if (isLayered)
        {
            context.SetPlane(Transform.LocalToWorld);
            FadeOut(context.CanvasFor(fades));
            context.CanvasFor(false).Restore();
        }

        context.CanvasFor(false).Restore();
    }

    protected internal override void OnAttached() => SceneObject.MakeRect();

    private void FadeOut(SKCanvas canvas)
    {
        var area = RectTransform.Area;
        FadeOut(canvas, new Rect(area.X, area.Y, fades.X, area.Height), new Vector2(fades.X, 0f));
        FadeOut(canvas, new Rect(area.X, area.Y, area.Width, fades.Y), new Vector2(0f, fades.Y));
        FadeOut(canvas, new Rect(area.XMax - fades.Z, area.Y, fades.Z, area.Height), new Vector2(-fades.Z, 0f));
        FadeOut(canvas, new Rect(area.X, area.YMax - fades.W, area.Width, fades.W), new Vector2(0f, -fades.W));
    }

    /// <summary>Makes a strip along an edge transparent, and less and less so on the way inwards.</summary>
    private static void FadeOut(SKCanvas canvas, Rect strip, Vector2 inwards)
    {
        if (inwards == Vector2.Zero)
            return;

        var edge = strip.Center - inwards / 2f;
        using var shader = SKShader.CreateLinearGradient(edge, edge + inwards, Clearing, SKShaderTileMode.Clamp);
        using var paint = new SKPaint { BlendMode = SKBlendMode.DstIn, Shader = shader };

        // The clip also shows a part of the pixels on the edge, so the strip has to reach beyond it. Further inwards it changes nothing.
        var reach = inwards.Length();
        canvas.DrawRect(SKRect.Inflate(strip.ToSkia(), reach, reach), paint);
    }
}
