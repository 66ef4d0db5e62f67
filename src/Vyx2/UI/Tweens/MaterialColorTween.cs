using Engine.Drawing;
using Engine.Tweens;

namespace Vyx2.UI;

/// <summary>Fades the colour of a material. The fade runs on its own object, and stops if that is destroyed.</summary>
public sealed class MaterialColorTween : ZephraBehaviour
{
    private const string MainColor = "_Color";

    private Tween? tween;

    public static MaterialColorTween Create(Material material, Color targetColor, float duration)
    {
        var carrier = new SceneObject(nameof(MaterialColorTween)).AddComponent<MaterialColorTween>();
        carrier.tween = material.TweenColor(MainColor, targetColor, duration).SetEase(Ease.Linear).OnComplete(() => carrier.SceneObject.Destroy());
        return carrier;
    }

    protected override void OnDestroyed()
    {
        tween?.Kill();
        base.OnDestroyed();
    }
}
