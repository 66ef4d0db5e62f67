namespace Engine.UI;

/// <summary>The size that a fitter takes over. The numbers stand in files.</summary>
public enum FitMode
{
    Off = 0,
    Min = 1,
    Preferred = 2,
}
