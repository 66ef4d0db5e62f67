/*
 * Claims one goal with a POST to its path under "goals" and gives the Result text of the answer.
 */
using Zephra.Net;

namespace Zephra.Rewards;

public sealed class ClaimLoginCalendarRewardRequest(string? definitionId, string goalId) : LoginCalendarRequest<string>("POST", definitionId, "goals", goalId)
{
    protected override string? GetSuccessValue(HttpResponseData response) => Read<ClaimLoginCalendarRewardResponse>(response).Result;

    /// <summary>
    /// A guest's failure gets its own exception type, so that LoginCalendarService passes it on
    /// without loading the calendar again.
    /// </summary>
    protected override string? GetFailureValue(HttpResponseData httpResponse) => GetResponseErrorMessage().Contains("userNotRegistered", StringComparison.Ordinal)
        ? throw new UserNotRegisteredServiceException(GetResponseErrorMessage(), nameof(GetFailureValue))
        : base.GetFailureValue(httpResponse);
}
