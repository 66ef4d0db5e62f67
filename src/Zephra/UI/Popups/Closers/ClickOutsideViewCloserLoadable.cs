namespace Zephra.UI;

/// <summary>Closes the screen that it stands on as soon as the player presses beside it.</summary>
public sealed class ClickOutsideViewCloserLoadable : Component
{
    /// <summary>Another place where a press does not close the screen.</summary>
    [NotAuthored]
    public RectTransform? ExtraRect { private get; set; }

    /// <summary>What was clicked to open the screen. Whoever clicks it twice wants the screen open.</summary>
    [NotAuthored]
    public RectTransform? Opener { private get; set; }

    protected override void OnFrame()
    {
        if (ClickOutside.Misses(RectTransform, ExtraRect, Opener))
            SceneObject.Get<UILoadable>()?.Close();
    }
}
