namespace Zephra.UI;

/// <summary>Closes a view as soon as the player presses outside it.</summary>
public sealed class ClickOutsideViewCloser : Component
{
    /// <summary>The view to close; by default the one on the same object.</summary>
    [Authored]
    private View? View { get; set; }

    protected override void OnFrame()
    {
        if ((View.OrNull() ?? SceneObject.Get<View>()) is { } view && ClickOutside.Misses(view.RectTransform))
            view.Close();
    }
}
