using Zephra.Net;

namespace Zephra.Rewards;

public interface ILoginCalendarService
{
    Task<LoginCalendar> GetLoginCalendar(CancellationToken token);

    /// <summary>
    /// Claims a goal. Gives the collect type of its reward, which the backend's notice and a waiting item also have.
    /// The calendar is loaded again only if the claim fails.
    /// </summary>
    /// <exception cref="UserNotRegisteredServiceException">The player is a guest, who cannot claim anything.</exception>
    /// <exception cref="ServiceGoneException">The month is over.</exception>
    Task<string> ClaimLoginCalendarReward(string goalId, CancellationToken token);

    /// <inheritdoc cref="ILoginCalendarController.BuyDays"/>
    Task BuyDays(int targetDays, CancellationToken token);
}
