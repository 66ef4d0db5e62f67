using System.Numerics;
using Engine.Drawing;
using SkiaSharp;

namespace Engine.UI;

/// <summary>Shows the objects below its own only where the graphic beside it has a shape.</summary>
public sealed class Mask : Component, IHitFilter, IClip
{
    private bool showsImage = true;
    private ShapeClip clip;

    /// <summary>Whether the graphic that gives the shape is drawn itself.</summary>
    public bool ShowsImage
    {
        get => showsImage;
        set
        {
            if (value == showsImage)
                return;

            showsImage = value;
            App.Stage.MarkStructureChanged();
        }
    }

    public bool Accepts(Vector2 screenPoint, Camera? camera) => ScreenPoint.IsInside(RectTransform, screenPoint, camera);

    void IClip.Open(DrawContext context) =>
        clip = ShapeClip.Open(context, IsActiveAndEnabled ? SceneObject.Get<Graphic>() : null, SKClipOperation.Intersect);

    void IClip.Close(DrawContext context) => clip.Close(context);

    protected internal override void OnAttached() => SceneObject.MakeRect();

    protected override void OnEnabled() => App.Stage.MarkStructureChanged();

    protected override void OnDisabled() => App.Stage.MarkStructureChanged();
}
