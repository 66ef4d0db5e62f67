namespace Zephra.Rewards;

/// <summary>The backend alone decides it.</summary>
public enum LoginCalendarGoalState
{
    Incomplete = 0,
    Completed = 1,
    Claimed = 2,

    /// <summary>The month has too few days left; they can still be bought.</summary>
    Unclaimable = 3,
}
