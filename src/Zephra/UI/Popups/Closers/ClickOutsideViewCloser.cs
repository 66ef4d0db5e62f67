namespace Zephra.UI;

/// <summary>Closes a view as soon as the player presses beside it.</summary>
public sealed class ClickOutsideViewCloser : Component
{
    /// <summary>The one beside the closer unless another is set.</summary>
    [Authored]
    private View? View { get; set; }

    protected override void OnFrame()
    {
        if ((View.OrNull() ?? SceneObject.Get<View>()) is { } view && ClickOutside.Misses(view.RectTransform))
            view.Close();
    }
}
