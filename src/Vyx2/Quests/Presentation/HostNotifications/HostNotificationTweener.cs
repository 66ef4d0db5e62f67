/*
 * Moves a container sideways in steps of its parent's width. PlaceOutside comes first, then
 * TweenIn, then TweenOut: with a parent 1000 wide, X goes from -1000 to 0 and on to 1000.
 */
using Engine.Tweens;

namespace Vyx2.Quests;

/// <summary>Slides a banner in from the left edge of the screen and out at the right.</summary>
public sealed class HostNotificationTweener(RectTransform container)
{
    public const float TweenDuration = 0.4f;

    private float ScreenWidth => ((RectTransform)container.Transform.Parent!).Width;

    public void PlaceOutside() => container.AnchoredPosition = container.AnchoredPosition with { X = -ScreenWidth };

    public Task TweenIn(CancellationToken token) => SlideTo(0f, token);

    public Task TweenOut(CancellationToken token) => SlideTo(container.AnchoredPosition.X + ScreenWidth, token);

    private async Task SlideTo(float x, CancellationToken token)
    {
        var tween = container.TweenAnchoredX(x, TweenDuration).SetEase(Ease.InCubic);
        try
        {
            await App.Loop.Until(() => !tween.IsActive, token);
        }
        finally
        {
            // Also runs on cancellation, so the container does not keep sliding after its caller
            // has stopped waiting.
            tween.Kill();
        }
    }
}
