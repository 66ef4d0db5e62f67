/*
 * Asks how much of the daily limits a player has used for the given types. The types travel as one
 * path segment joined by commas, and an empty answer becomes an empty array.
 */
using Newtonsoft.Json;
using Zephra.Net;

namespace Zephra.Creations;

public sealed class GetUGCDailyLimitsRequest : CreationStoreRequest<UGCDailyLimitsData[]>
{
    public GetUGCDailyLimitsRequest(string profileId, string[] ugcTypes) => SetAddress("GET", profileId, "dailylimits", string.Join(',', ugcTypes));

    protected override UGCDailyLimitsData[]? GetSuccessValue(HttpResponseData response) => JsonConvert.DeserializeObject<UGCDailyLimitsData[]>(TextOf(response));

    protected override UGCDailyLimitsData[] GetEmptyValue() => [];
}
