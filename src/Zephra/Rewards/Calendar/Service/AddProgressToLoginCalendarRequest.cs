using System.Globalization;
using Zephra.Net;

namespace Zephra.Rewards;

/// <summary>Adds days for nothing, at a backend that lets developers do so.</summary>
public sealed class AddProgressToLoginCalendarRequest(string? definitionId, int progressDays)
    : LoginCalendarRequest<GetLoginCalendarResponse>("POST", definitionId, "progress", progressDays.ToString(CultureInfo.InvariantCulture))
{
    protected override GetLoginCalendarResponse GetSuccessValue(HttpResponseData response) => Read<GetLoginCalendarResponse>(response);
}
