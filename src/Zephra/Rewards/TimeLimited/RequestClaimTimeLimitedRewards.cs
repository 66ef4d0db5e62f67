using Zephra.Net;

namespace Zephra.Rewards;

/// <summary>Picks a reward up once; false where it was not paid.</summary>
public sealed class RequestClaimTimeLimitedRewards : TimeLimitedRewardsRequest<bool>
{
    public RequestClaimTimeLimitedRewards(string? profileId, string rewardId)
        : base(profileId, rewardId)
    {
        // A lost answer may have been a success, and a second attempt would use up another pickup.
        MaxRetries = -1;
        Request.Verb = "PUT";
        Request.SetBody("""{"state":"Claimed"}""");
    }

    protected override bool GetSuccessValue(HttpResponseData response) => response.Success;
}
