using Zephra.Net;

namespace Zephra.Rewards;

public interface ILoginCalendarController
{
    /// <summary>Loads the calendar. From then on <see cref="ShownToday"/> is true, even if the load fails.</summary>
    Task<ILoginCalendar?> GetLoginCalendar();

    /// <inheritdoc cref="ILoginCalendarService.ClaimLoginCalendarReward"/>
    Task<string> ClaimLoginCalendarReward(string goalId, CancellationToken token);

    /// <summary>Whether the calendar was opened today. Days begin at midnight UTC by the backend's clock.</summary>
    bool ShownToday();

    /// <summary>Buys the days that are missing between the player's progress and the target.</summary>
    /// <exception cref="ServicePaymentRequiredException">The player has too few diamonds.</exception>
    /// <exception cref="ServiceGoneException">The month is over.</exception>
    Task BuyDays(int targetDays, CancellationToken token);
}
