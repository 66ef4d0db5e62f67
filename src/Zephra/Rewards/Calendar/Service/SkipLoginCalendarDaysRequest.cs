using System.Globalization;
using Zephra.Net;

namespace Zephra.Rewards;

public sealed class SkipLoginCalendarDaysRequest : LoginCalendarRequest<GetLoginCalendarResponse>
{
    public SkipLoginCalendarDaysRequest(string? definitionId, int days)
        : base("POST", definitionId, "skip", days.ToString(CultureInfo.InvariantCulture))
    {
        // A lost answer may have been a success, and a second attempt would cost the player his diamonds again.
        MaxRetries = -1;
    }

    protected override GetLoginCalendarResponse GetSuccessValue(HttpResponseData response) => Read<GetLoginCalendarResponse>(response);
}
