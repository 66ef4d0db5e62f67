using System.Globalization;
using Zephra.Net;

namespace Zephra.Rewards;

/// <summary>Adds free days to the calendar. Only a backend for developers allows this.</summary>
public sealed class AddProgressToLoginCalendarRequest(string? definitionId, int progressDays)
    : LoginCalendarRequest<GetLoginCalendarResponse>("POST", definitionId, "progress", progressDays.ToString(CultureInfo.InvariantCulture))
{
    protected override GetLoginCalendarResponse GetSuccessValue(HttpResponseData response) => Read<GetLoginCalendarResponse>(response);
}
