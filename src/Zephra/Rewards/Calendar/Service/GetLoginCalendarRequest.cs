/*
 * Fetches the calendar with a GET whose path ends at the definition id.
 */
using Zephra.Net;

namespace Zephra.Rewards;

public sealed class GetLoginCalendarRequest(string? definitionId) : LoginCalendarRequest<GetLoginCalendarResponse>("GET", definitionId)
{
    protected override GetLoginCalendarResponse GetSuccessValue(HttpResponseData response) => Read<GetLoginCalendarResponse>(response);
}
