using Zephra.Net;

namespace Zephra.Rewards;

public sealed class RequestGetTimeLimitedRewardsByState : TimeLimitedRewardsRequest<TimeLimitedRewardsData>
{
    /// <param name="profileId">The player's own profile id.</param>
    /// <param name="state">A <see cref="TimeLimitedRewardsState"/> in lower case.</param>
    public RequestGetTimeLimitedRewardsByState(string? profileId, string state)
        : base(profileId) => Request.Url += "?state=" + Uri.EscapeDataString(state);

    protected override TimeLimitedRewardsData? GetSuccessValue(HttpResponseData response) => TimeLimitedRewardsData.Read(response);
}
