using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Fills the view of every camera near it with one colour. Meant for scenes that are seen by the camera of another scene.</summary>
public sealed class Sky : Renderer
{
    private const float Width = 200f;

    public Color Color
    {
        get;
        set => Change(ref field, value);
    } = Color.White;

    public override Bounds Bounds => new(Transform.Position, new Vector3(Width));

    protected internal override void Draw(DrawContext context) => context.CanvasFor(Color).DrawColor(Color.ToSkia(), SKBlendMode.SrcOver);
}
