/*
 * Gives ButtonScaleTween separate durations and easings for showing and hiding; an immediate
 * change uses neither.
 */
using Engine.Tweens;

namespace Vyx2.UI;

public sealed class ButtonScaleTweenConfig : ConfigAsset
{
    public float ShowDuration { get; init; } = 0.3f;

    public Ease ShowEase { get; init; } = Ease.OutBounce;

    public float HideDuration { get; init; } = 0.3f;

    public Ease HideEase { get; init; } = Ease.InQuint;
}
