namespace Engine.UI;

/// <summary>The size that a <see cref="SizeFitter"/> applies. Files store these numbers, so they must stay the same.</summary>
public enum FitMode
{
    Off = 0,
    Min = 1,
    Preferred = 2,
}
