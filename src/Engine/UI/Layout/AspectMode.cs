namespace Engine.UI;

/// <summary>What follows from the proportions. The numbers stand in files.</summary>
public enum AspectMode
{
    None = 0,
    WidthControlsHeight = 1,
    HeightControlsWidth = 2,
    FitInParent = 3,
    EnvelopParent = 4,
}
