/*
 * Covers the screen with one image and animates its colour between opaque and transparent black.
 * Show and Hide share Fade, which keeps the running tween so that Clean can end it.
 */
using Engine.Tweens;
using Engine.UI;

namespace Zephra.UI;

/// <summary>Fades to black and back. The first time, the screen is black from the beginning.</summary>
public sealed class SceneTransitionFade : SceneTransition
{
    private const float Seconds = 0.5f;

    private Image blocker = null!;
    private Tween? tween;

    public override void Show(SceneContextBase? current, SceneContextData sceneContext, Action onShown) => Fade(Color.Black, onShown);

    public override void Hide(Action onHidden) => Fade(Color.Black with { A = 0f }, onHidden);

    public override void Clean()
    {
        base.Clean();
        // Completes the tween instead of dropping it, so the image does not stay half faded.
        tween?.Complete();
    }

    protected override void OnInitialize()
    {
        blocker = SceneObject.AddComponent<Image>();
        blocker.Color = Color.Black;
        OnSuccess?.Invoke();
    }

    private void Fade(Color color, Action onEnd) => tween = blocker.TweenColor(color, Seconds).OnComplete(onEnd);
}
