namespace Vyx2.Hud;

/// <summary>The overlays: parts of the main screen that stay when the scene changes. Scenes store the numbers.</summary>
public enum PersistentUIType
{
    MainUITop = 0,
    MainUIBottomRight = 1,
    MainUITopRight = 2,
    MainUITopLeft = 3,
    MainUIBottomLeft = 4,
    ChatUI = 5,
    CarriableActionUI = 6,
}
