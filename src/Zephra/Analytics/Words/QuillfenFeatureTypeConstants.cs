namespace Zephra.Analytics;

/// <summary>How much of the screen a feature takes.</summary>
public static class QuillfenFeatureTypeConstants
{
    public const string FULLSCREEN = "full_screen";
    public const string POP_UP = "pop_up";
}
