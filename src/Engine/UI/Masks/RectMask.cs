using System.Numerics;
using Engine.Drawing;

namespace Engine.UI;

/// <summary>Shows the objects below its own only inside its rectangle.</summary>
public sealed class RectMask : Component, IHitFilter, IClip
{
    public bool Accepts(Vector2 screenPoint, Camera? camera) => ScreenPoint.IsInside(RectTransform, screenPoint, camera);

    void IClip.Open(DrawContext context)
    {
        context.CanvasFor(true).Save();
        if (!IsActiveAndEnabled)
            return;

        context.SetPlane(Transform.LocalToWorld);
        context.CanvasFor(RectTransform.Area).ClipRect(RectTransform.Area.ToSkia(), antialias: true);
    }

    void IClip.Close(DrawContext context) => context.CanvasFor(false).Restore();

    protected internal override void OnAttached() => SceneObject.MakeRect();
}
