using Zephra.Net;

namespace Zephra.Rewards;

/// <summary>Picks up a reward once. Gives false if the backend did not grant it.</summary>
public sealed class RequestClaimTimeLimitedRewards : TimeLimitedRewardsRequest<bool>
{
    public RequestClaimTimeLimitedRewards(string? profileId, string rewardId)
        : base(profileId, rewardId)
    {
        Request.Verb = "PUT";
        Request.SetBody("""{"state":"Claimed"}""");
    }

    protected override bool GetSuccessValue(HttpResponseData response) => response.Success;
}
