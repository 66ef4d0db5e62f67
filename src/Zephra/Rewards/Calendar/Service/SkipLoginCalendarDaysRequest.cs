/*
 * Buys days with a POST under "skip", where days is the number to add, and gives the calendar that
 * results.
 */
using System.Globalization;
using Zephra.Net;

namespace Zephra.Rewards;

public sealed class SkipLoginCalendarDaysRequest(string? definitionId, int days)
    : LoginCalendarRequest<GetLoginCalendarResponse>("POST", definitionId, "skip", days.ToString(CultureInfo.InvariantCulture))
{
    protected override GetLoginCalendarResponse GetSuccessValue(HttpResponseData response) => Read<GetLoginCalendarResponse>(response);
}
