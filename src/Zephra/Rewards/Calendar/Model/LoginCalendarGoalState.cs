namespace Zephra.Rewards;

/// <summary>The state of a goal. Only the backend decides it.</summary>
public enum LoginCalendarGoalState
{
    Incomplete = 0,
    Completed = 1,
    Claimed = 2,

    /// <summary>Too few days are left in the month to reach the goal, but the player can still buy the missing ones.</summary>
    Unclaimable = 3,
}
