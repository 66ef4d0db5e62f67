using Zephra.Net;

namespace Zephra.Rewards;

public sealed class RequestGetTimeLimitedRewardsByState : TimeLimitedRewardsRequest<TimeLimitedRewardsData>
{
    /// <param name="profileId">The player's own profile id.</param>
    /// <param name="state">A <see cref="TimeLimitedRewardsState"/> in lower case.</param>
    public RequestGetTimeLimitedRewardsByState(string? profileId, string state)
        : base(profileId) => Request.Url += "?state=" + Uri.EscapeDataString(state);

    protected override TimeLimitedRewardsData? GetSuccessValue(HttpResponseData response) => TimeLimitedRewardsData.Read(response);

    protected override TimeLimitedRewardsData GetFailureValue(HttpResponseData httpResponse) => GetDefaultValue();

    protected override TimeLimitedRewardsData GetDefaultValue() => throw new ServiceException("Failed to retrieve time limited rewards");
}
