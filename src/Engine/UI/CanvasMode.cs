namespace Engine.UI;

/// <summary>What a root canvas is fitted to. Files store these numbers, so they must stay the same.</summary>
public enum CanvasMode
{
    Overlay = 0,
    Camera = 1,
    World = 2,
}
