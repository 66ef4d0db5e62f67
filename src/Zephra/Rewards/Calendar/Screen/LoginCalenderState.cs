namespace Zephra.Rewards;

/// <summary>The faces of the calendar's popup.</summary>
public enum LoginCalenderState
{
    Active = 0,
    Info = 1,

    /// <summary>Of the next month.</summary>
    Preview = 2,
}
