using Zephra.Net;

namespace Zephra.Rewards;

public interface ILoginCalendarService
{
    Task<LoginCalendar> GetLoginCalendar(CancellationToken token);

    /// <summary>Gives the name of the reward, under which its notice comes and its item waits. Only a failure has the calendar read anew.</summary>
    /// <exception cref="UserNotRegisteredServiceException">Guests get nothing.</exception>
    /// <exception cref="ServiceGoneException">The month is over.</exception>
    Task<string?> ClaimLoginCalendarReward(string goalId, CancellationToken token);

    /// <inheritdoc cref="ILoginCalendarController.BuyDays"/>
    Task BuyDays(int targetDays, CancellationToken token);
}
