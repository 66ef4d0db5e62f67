namespace Engine.UI;

/// <summary>How the proportion determines the size of a rectangle. Files store these numbers, so they must stay the same.</summary>
public enum AspectMode
{
    None = 0,
    WidthControlsHeight = 1,
    HeightControlsWidth = 2,
    FitInParent = 3,
    EnvelopParent = 4,
}
