/*
 * Sends the calendar's requests and keeps one LoginCalendar object once the first has loaded. Hold
 * converts each calendar answer, looks up the goals' items and copies the result into that object.
 * Claims and purchases pass through OfMonthShown, which stamps them with the start date of the
 * calendar on display. If one fails for an unclear reason, the calendar is fetched again to learn
 * what the backend did.
 */
using Zephra.Net;
using Zephra.Shops;

namespace Zephra.Rewards;

/// <summary>Loads the calendar anew with each call. The answers update one shared object, to which the screens are bound.</summary>
public sealed class LoginCalendarService : ILoginCalendarService
{
    /// <summary>
    /// Purchases run one after another, so each counts its days from the progress that the one
    /// before has left.
    /// </summary>
    private readonly SimpleLock buying = new();
    private LoginCalendar? calendarData;

    private static string? DefinitionId => GameConfig.Instance.LoginCalendarDefinitionId;

    public async Task<LoginCalendar> GetLoginCalendar(CancellationToken token) => await Hold(await new GetLoginCalendarRequest(DefinitionId).Send(token), token);

    public async Task<string> ClaimLoginCalendarReward(string goalId, CancellationToken token)
    {
        // Checked first, so that a guest gets the exception without a claim being sent.
        await UserNotRegisteredServiceException.ThrowUnlessRegistered(nameof(ClaimLoginCalendarReward), token);
        try
        {
            return await OfMonthShown(new ClaimLoginCalendarRewardRequest(DefinitionId, goalId)).Send(token);
        }
        catch (ServiceException e) when (e is not (UserNotRegisteredServiceException or ServiceGoneException))
        {
            // If only the answer was lost, the goal is already claimed. Loading the calendar shows that.
            await GetLoginCalendar(token);
            throw;
        }
    }

    public async Task BuyDays(int targetDays, CancellationToken token)
    {
        using var held = await buying.Hold(token);
        var calendar = calendarData ?? throw new InvalidOperationException("Days can only be bought in a calendar that has been fetched.");
        try
        {
            // The backend wants the number of days to add, not the target: progress 5 and target 8
            // send 3.
            await Hold(await OfMonthShown(new SkipLoginCalendarDaysRequest(DefinitionId, targetDays - calendar.Progress)).Send(token), token);
        }
        catch (ServiceException e) when (e is not (ServicePaymentRequiredException or ServiceGoneException))
        {
            // If only the answer was lost, the player has already paid for these days. The calendar's progress shows that.
            if ((await GetLoginCalendar(token)).Progress < targetDays)
                throw;
        }
    }

    internal static async Task UpdateItemRelations(List<LoginCalendarGoal> goals, CancellationToken token)
    {
        // A string is a look-up id that still has to be resolved. The loop below replaces it with
        // the relation found.
        var withItems = goals.FindAll(static goal => goal.ItemReward is string);
        if (withItems.Count == 0)
            return;

        var ids = withItems.ConvertAll(static goal => (string)goal.ItemReward!);
        var relations = await Services.Require<IManagedItemDescriptionService>().GetItemRelationsFromLookUpAsync(ids, token);
        // An empty answer is only reported here. The loop then throws, as it does for any single
        // id without a match.
        if (relations.Count == 0)
        {
            Report.Error("Failed to get vip item collects items", $"Lookup size:({ids.Count}) id's: {string.Join(", ", ids)}");
        }

        foreach (var (goal, id) in withItems.Zip(ids))
            goal.ItemReward = relations.FirstOrDefault(relation => relation.Item.LookUpId == id) ?? throw new ServiceException();
    }

    private LoginCalendarRequest<T> OfMonthShown<T>(LoginCalendarRequest<T> request)
    {
        // Before the first load there is no month to name, and the request goes out unchanged.
        if (calendarData is { } shown)
            request.Request.SetDay(shown.StartDate);
        return request;
    }

    private async Task<LoginCalendar> Hold(GetLoginCalendarResponse answer, CancellationToken token)
    {
        var calendar = answer.ToCalendar();
        // The look-up comes before the copy, so if it fails the shared object keeps its old
        // content.
        await UpdateItemRelations(calendar.Goals, token);
        // Later calendars are copied into the first one, so that screens bound to it see the new
        // data.
        calendarData?.CopyFrom(calendar);
        return calendarData ??= calendar;
    }
}
