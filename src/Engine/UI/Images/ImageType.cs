namespace Engine.UI;

/// <summary>How an image fills its rectangle. Files store these numbers, so they must stay the same.</summary>
public enum ImageType
{
    Simple = 0,
    Sliced = 1,
    Tiled = 2,
    Filled = 3,
}
