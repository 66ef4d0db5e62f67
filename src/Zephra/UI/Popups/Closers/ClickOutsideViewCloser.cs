using Engine.UI;

namespace Zephra.UI;

/// <summary>Closes a view as soon as the player presses outside it or presses Escape.</summary>
public sealed class ClickOutsideViewCloser : Component
{
    /// <summary>The view to close; by default the one on the same object.</summary>
    [Authored]
    private View? View { get; set; }

    private WayOut? wayOut;

    private View? Target => View.OrNull() ?? SceneObject.Get<View>();

    protected override void OnEnabled() => wayOut = App.Events.AddWayOut(() => Target?.Close());

    protected override void OnDisabled() => wayOut?.Dispose();

    protected override void OnFrame()
    {
        if (Target is { } view && ClickOutside.Misses(view.RectTransform))
            view.Close();
    }
}
