using Engine.Tweens;
using Engine.UI;

namespace Vyx2.Creations;

/// <summary>Enlarges a small object under the pointer, to show that it can be dragged.</summary>
public sealed class GrowUnderPointer : Component, IHoverHandler
{
    private const float Growth = 1.2f;
    private const float Seconds = 0.08f;

    private Tween? tween;

    public Transform Growing { get; set; } = null!;

    public void OnPointerEnter(PointerEvent e) => Grow(Growth);

    public void OnPointerExit(PointerEvent e) => Grow(1f);

    protected override void OnDisabled()
    {
        tween?.Kill();
        Growing.LocalScale = new(1f);
    }

    private void Grow(float scale)
    {
        tween?.Kill();
        tween = Growing.TweenScale(scale, Seconds);
    }
}
