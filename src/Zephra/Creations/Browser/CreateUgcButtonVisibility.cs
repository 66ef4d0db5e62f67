namespace Zephra.Creations;

public enum CreateUgcButtonVisibility
{
    /// <summary>The browser's settings decide.</summary>
    Default = 0,
    Show = 1,
    Hide = 2,
}
