using Zephra.Net;

namespace Zephra.Rewards;

public interface ILoginCalendarController
{
    /// <summary>Counts as today's showing, also where it fails.</summary>
    Task<ILoginCalendar?> GetLoginCalendar();

    /// <inheritdoc cref="ILoginCalendarService.ClaimLoginCalendarReward"/>
    Task<string?> ClaimLoginCalendarReward(string goalId, CancellationToken token);

    /// <summary>By the backend's clock, whose days begin at midnight UTC.</summary>
    bool ShownToday();

    /// <summary>Buys the days between the calendar's progress and the target.</summary>
    /// <exception cref="ServicePaymentRequiredException">The player has too few diamonds.</exception>
    /// <exception cref="ServiceGoneException">The month is over.</exception>
    Task BuyDays(int targetDays, CancellationToken token);
}
