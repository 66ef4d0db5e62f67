namespace Zephra.UI;

/// <summary>Lets the player see how the scene changes.</summary>
public sealed class SceneTransitionNone : SceneTransition
{
    public override void Show(SceneContextBase? current, SceneContextData sceneContext, Action onShown) => onShown();

    public override void Hide(Action onHidden) => onHidden();

    protected override void OnInitialize() => OnSuccess?.Invoke();
}
