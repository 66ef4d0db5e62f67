namespace Zephra.UI;

/// <summary>Closes the screen on the same object as soon as the player presses outside it.</summary>
public sealed class ClickOutsideViewCloserLoadable : Component
{
    /// <summary>Another place where a press does not close the screen.</summary>
    [NotAuthored]
    public RectTransform? ExtraRect { private get; set; }

    /// <summary>The element whose click opened the screen. A press on it does not close the screen, so that a double click leaves it open.</summary>
    [NotAuthored]
    public RectTransform? Opener { private get; set; }

    protected override void OnFrame()
    {
        if (ClickOutside.Misses(RectTransform, ExtraRect, Opener))
            SceneObject.Get<UILoadable>()?.Close();
    }
}
