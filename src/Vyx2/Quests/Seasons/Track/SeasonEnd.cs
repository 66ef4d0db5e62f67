using Vyx2.Core;

namespace Vyx2.Quests.Seasons;

/// <summary>The end of the present season, as configured on the server.</summary>
public static class SeasonEnd
{
    /// <summary>Gets the end in UTC. Returns false if there is no season.</summary>
    public static bool TryGet(out DateTime utc) =>
        TimeUtility.TryParseUtc(DataModels.Get<RemoteConfigData>().SeasonalEventEndDate, TimeUtilityDateTimeFormat.YearMonthDateHoursMinutes, out utc);
}
