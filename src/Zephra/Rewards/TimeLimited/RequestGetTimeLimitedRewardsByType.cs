/*
 * Asks for the time-limited rewards of one type. The query goes on last, after the base
 * constructor has set the path, and escaping keeps signs such as "&" inside the value.
 */
using Zephra.Net;

namespace Zephra.Rewards;

/// <summary>Gives null if the request fails.</summary>
public sealed class RequestGetTimeLimitedRewardsByType : TimeLimitedRewardsRequest<TimeLimitedRewardsData>
{
    public RequestGetTimeLimitedRewardsByType(string? profileId, string rewardType)
        : base(profileId) => Request.Url += "?rewardType=" + Uri.EscapeDataString(rewardType);

    protected override TimeLimitedRewardsData? GetSuccessValue(HttpResponseData response) => TimeLimitedRewardsData.Read(response);
}
