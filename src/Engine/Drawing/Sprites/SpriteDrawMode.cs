namespace Engine.Drawing;

/// <summary>How a sprite fills the size it is given in the world. The numbers stand in files.</summary>
public enum SpriteDrawMode
{
    Simple = 0,
    Sliced = 1,
    Tiled = 2,
}
