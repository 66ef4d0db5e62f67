using Zephra.Net;

namespace Zephra.Rewards;

/// <summary>Picks a reward up once; false where it was not paid.</summary>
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
