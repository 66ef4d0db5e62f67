/*
 * Holds the answer to a claim, from which ClaimLoginCalendarRewardRequest takes Result.
 */
namespace Zephra.Rewards;

public sealed class ClaimLoginCalendarRewardResponse
{
    public string? Result { get; set; }
}
