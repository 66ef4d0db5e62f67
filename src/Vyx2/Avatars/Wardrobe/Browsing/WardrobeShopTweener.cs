using Engine.Tweens;

namespace Vyx2.Avatars;

/// <summary>Slides a shop out over the right edge of the screen, and back.</summary>
public sealed class WardrobeShopTweener(RectTransform targetContainer) : IDisposable
{
    public const float TweenDuration = 0.4f;

    /// <summary>The additional distance that is needed to move the shop's margin and shadow out of the screen too.</summary>
    private const float Beyond = 60f;

    private Tween? slide;

    public bool IsTweening => slide is { IsActive: true };

    public Task TweenOut(CancellationToken token) => Slide(targetContainer.Width + Beyond, Ease.InCubic, token);

    public Task TweenIn(CancellationToken token) => Slide(0f, Ease.OutCubic, token);

    public void Dispose() => slide?.Kill();

    private Task Slide(float x, Ease ease, CancellationToken token)
    {
        slide?.Kill();
        slide = targetContainer.TweenAnchoredX(x, TweenDuration).SetEase(ease);
        return App.Loop.Until(() => !IsTweening, token);
    }
}
