namespace Zephra.UI;

/// <summary>Covers nothing: the player sees the scenes change.</summary>
public sealed class SceneTransitionNone : SceneTransition
{
    public override void Show(SceneContextBase? current, SceneContextData sceneContext, Action onShown) => onShown();

    public override void Hide(Action onHidden) => onHidden();

    protected override void OnInitialize() => OnSuccess?.Invoke();
}
