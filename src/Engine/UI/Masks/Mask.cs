using System.Numerics;
using Engine.Drawing;
using SkiaSharp;

namespace Engine.UI;

/// <summary>Shows the objects below its own only inside the shape of the graphic on its object.</summary>
public sealed class Mask : Component, IHitFilter, IClip
{
    private bool showsImage = true;
    private ShapeClip clip;

    /// <summary>Whether the graphic that gives the shape is itself drawn.</summary>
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
