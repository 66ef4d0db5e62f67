/*
 * Scales a button between zero and the scale it had when it awoke. Show and Hide both go through
 * ScaleTo, which remembers the requested scale and replaces the running tween. They read their
 * durations from the config, so a button must be made with Create.
 */
using System.Numerics;
using Engine.Tweens;

namespace Vyx2.UI;

/// <summary>Shows and hides a button by scaling it.</summary>
public sealed class ButtonScaleTween : ZephraBehaviour
{
    private ButtonScaleTweenConfig config = null!;
    private Vector3 normalScale;
    private Vector3 targetScale;
    private Tween? tween;

    public static ButtonScaleTween Create(SceneObject target, ButtonScaleTweenConfig config)
    {
        var created = target.AddComponent<ButtonScaleTween>();
        created.config = config;
        return created;
    }

    public void Show(bool immediately) => ScaleTo(normalScale, immediately, config.ShowDuration, config.ShowEase);

    public void Hide(bool immediately) => ScaleTo(Vector3.Zero, immediately, config.HideDuration, config.HideEase);

    public void ScaleTo(Vector3 scale, bool immediately, float duration, Ease ease)
    {
        // A repeated request lets the running tween go on instead of starting it afresh. An
        // immediate one always goes through, so it can cut a tween short.
        if (!immediately && scale == targetScale)
            return;

        targetScale = scale;
        tween?.Kill();
        if (immediately)
            Transform.LocalScale = scale;
        else
            tween = Transform.TweenScale(scale, duration).SetEase(ease);
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        normalScale = Transform.LocalScale;
    }

    protected override void OnDestroyed()
    {
        tween?.Kill();
        base.OnDestroyed();
    }
}
