using Vyx2.Core;

namespace Vyx2.Quests.Seasons;

/// <summary>When the running season ends, as the backend says.</summary>
public static class SeasonEnd
{
    /// <summary>False where no season runs.</summary>
    public static bool TryGet(out DateTime utc) =>
        TimeUtility.TryParseUtc(DataModels.Get<RemoteConfigData>().SeasonalEventEndDate, TimeUtilityDateTimeFormat.YearMonthDateHoursMinutes, out utc);
}
