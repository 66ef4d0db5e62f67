namespace Zephra.Creations;

public enum CreateUgcButtonVisibility
{
    /// <summary>The settings of the browser decide.</summary>
    Default = 0,
    Show = 1,
    Hide = 2,
}
