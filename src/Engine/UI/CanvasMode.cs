namespace Engine.UI;

/// <summary>What a root canvas is fitted to. The numbers stand in files.</summary>
public enum CanvasMode
{
    Overlay = 0,
    Camera = 1,
    World = 2,
}
