namespace Engine.Drawing;

/// <summary>How a sprite fills a given size in the world. Files store these numbers, so they must stay the same.</summary>
public enum SpriteDrawMode
{
    Simple = 0,
    Sliced = 1,
    Tiled = 2,
}
