namespace Zephra.UI;

public static class ScreenOrder
{
    /// <summary>Moves a screen in front of all others on its layer, with its overlay right behind it.</summary>
    public static void BringToFront(this Component screen)
    {
        screen.Get<OverlaySettings>()?.Overlay.OrNull()?.Transform.SiblingIndex = int.MaxValue;
        screen.Transform.SiblingIndex = int.MaxValue;
    }
}
