using Zephra.UI;

namespace Vyx2.UI;

/// <summary>Waits for a screen to load and has it put in its place. Without the placeholder by then, the screen goes too.</summary>
public sealed class PlaceholderReplacementHelper
{
    private readonly UILoadable target;
    private readonly RectTransform placeholder;
    private readonly Action<RectTransform, RectTransform>? callback;

    /// <param name="target">Keeps the helper alive until it has loaded or failed.</param>
    /// <param name="placeholder">Stays as it is where the load fails.</param>
    /// <param name="callback">Gets the target's rectangle and the placeholder.</param>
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
