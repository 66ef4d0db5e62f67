namespace Zephra.Rewards;

/// <summary>The pages of the calendar's popup.</summary>
public enum LoginCalenderState
{
    Active = 0,
    Info = 1,

    /// <summary>Announces the next month.</summary>
    Preview = 2,
}
