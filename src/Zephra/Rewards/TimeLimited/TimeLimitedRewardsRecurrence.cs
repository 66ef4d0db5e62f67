/*
 * Tells the period of a reward; JSON without a recurrence leaves OneTime, the zero value.
 */
namespace Zephra.Rewards;

public enum TimeLimitedRewardsRecurrence
{
    OneTime = 0,
    Daily = 1,
    Weekly = 2,
}
