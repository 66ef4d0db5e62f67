using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Fills the picture of any camera near it with one colour, for a scene that is looked at with another scene's camera.</summary>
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
