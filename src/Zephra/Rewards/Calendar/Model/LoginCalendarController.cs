/*
 * Passes calendar calls on to the service and remembers in storage when the calendar was last
 * requested.
 */
using System.Globalization;

namespace Zephra.Rewards;

public sealed class LoginCalendarController(ILoginCalendarService service, ITimeService time, IStorageService storage) : ILoginCalendarController
{
    private const string LOGINCALENDAR_SHOWN_STATE = "LoginCalendarShownState";

    public async Task<ILoginCalendar?> GetLoginCalendar()
    {
        storage.Save(LOGINCALENDAR_SHOWN_STATE, time.GetServerTime(), format: null, CultureInfo.InvariantCulture);
        return await service.GetLoginCalendar(CancellationToken.None);
    }

    public Task<string> ClaimLoginCalendarReward(string goalId, CancellationToken token) => service.ClaimLoginCalendarReward(goalId, token);

    /// <summary>
    /// Compares dates, not elapsed time: a calendar opened at 23:59 no longer counts as shown two
    /// minutes later. Without a stored time the result is false.
    /// </summary>
    public bool ShownToday() => storage.TryLoad(LOGINCALENDAR_SHOWN_STATE, out DateTime shown) && shown.Date == time.GetServerTime().Date;

    public Task BuyDays(int targetDays, CancellationToken token) => service.BuyDays(targetDays, token);
}
