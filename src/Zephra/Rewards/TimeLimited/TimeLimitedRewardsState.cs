/*
 * Tells whether a reward is open; JSON without a state leaves Expired, the zero value.
 */
namespace Zephra.Rewards;

public enum TimeLimitedRewardsState
{
    Expired = 0,
    Active = 1,
    NotYetActive = 2,
}
