using Zephra.UI;

namespace Vyx2.UI;

/// <summary>Calls a function that puts a screen in place once it has loaded. If the placeholder no longer exists, the screen is destroyed.</summary>
public sealed class PlaceholderReplacementHelper
{
    private readonly UILoadable target;
    private readonly RectTransform placeholder;
    private readonly Action<RectTransform, RectTransform>? callback;

    /// <param name="target">The screen; its events keep this helper alive until it has loaded or failed.</param>
    /// <param name="placeholder">Stays unchanged if the screen fails to load.</param>
    /// <param name="callback">Receives the screen's rectangle and the placeholder.</param>
    public PlaceholderReplacementHelper(UILoadable target, RectTransform placeholder, Action<RectTransform, RectTransform>? callback)
    {
        this.target = target;
        this.placeholder = placeholder;
        this.callback = callback;
        target.Failed += CleanUp;
        target.Loaded += OnLoadSucces;
    }

    private void OnLoadSucces(UILoadable loadable)
    {
        if (placeholder.IsAlive())
            callback?.Invoke(target.GetRectTransform(), placeholder);
        else
            target.SceneObject.Destroy();
        CleanUp(loadable);
    }

    private void CleanUp(UILoadable loadable)
    {
        target.Loaded -= OnLoadSucces;
        target.Failed -= CleanUp;
    }
}
