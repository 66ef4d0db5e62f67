namespace Zephra.UI;

/// <summary>Covers the screen while one scene replaces another.</summary>
public abstract class SceneTransition : ZephraBehaviour
{
    protected Action? OnSuccess { get; private set; }

    protected Action? OnFailed { get; private set; }

    public void Initialize(Action success, Action failed)
    {
        (OnSuccess, OnFailed) = (success, failed);
        OnInitialize();
    }

    public abstract void Show(SceneContextBase? current, SceneContextData sceneContext, Action onShown);

    public abstract void Hide(Action onHidden);

    /// <summary>Ends a running animation at once.</summary>
    public virtual void Clean() => (OnSuccess, OnFailed) = (null, null);

    /// <summary>Prepares the transition, then calls <see cref="OnSuccess"/> or <see cref="OnFailed"/>.</summary>
    protected abstract void OnInitialize();
}
