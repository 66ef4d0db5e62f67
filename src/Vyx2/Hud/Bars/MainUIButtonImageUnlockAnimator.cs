using System.Numerics;
using Engine.Tweens;

namespace Vyx2.Hud;

/// <summary>Plays a short animation on the picture of a button when the button is shown again.</summary>
public sealed class MainUIButtonImageUnlockAnimator : Component
{
    private bool wasDisabled;

    protected override void OnDisabled() => wasDisabled = true;

    protected override void OnEnabled()
    {
        if (!wasDisabled)
            return;

        wasDisabled = false;
        var scale = Transform.LocalScale;
        Transform.LocalScale = new Vector3(4f / 3f);
        new Sequence().Append(Transform.TweenScale(scale, 0.5f)).Append(Transform.TweenScale(1f, 0.3f)).SetEase(Ease.OutSine).SetTarget(Transform);
    }
}
