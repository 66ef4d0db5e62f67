using Engine.Tweens;
using Zephra.UI;

namespace Vyx2.MiniGames;

/// <summary>Closes a curtain while a stage is being loaded, and opens it afterwards.</summary>
public sealed class StageCurtain : SceneTransition
{
    private const float SecondsToClose = 0.3f;
    private const float SecondsToOpen = 0.5f;

    private float closed;
    private Tween? tween;

    /// <summary>The two halves of the curtain. Each hangs at its own side of the screen.</summary>
    [Authored]
    private Transform[] Halves { get; set; } = [];

    public override void Show(SceneContextBase? current, SceneContextData sceneContext, Action onShown) => Draw(1f, SecondsToClose, onShown);

    public override void Hide(Action onHidden) => Draw(0f, SecondsToOpen, onHidden);

    public override void Clean()
    {
        base.Clean();
        tween?.Complete();
    }

    protected override void OnInitialize()
    {
        Set(0f);
        OnSuccess?.Invoke();
    }

    private void Draw(float to, float seconds, Action onEnd) => tween = App.Tweens.To(() => closed, Set, to, seconds).SetEase(Ease.InOutQuad).OnComplete(onEnd);

    private void Set(float value)
    {
        closed = value;
        foreach (var half in Halves)
            half.LocalScale = half.LocalScale with { X = value };
    }
}
