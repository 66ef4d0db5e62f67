/*
 * Reads the calendar from a JSON file on each load and remembers the last answer for claims. A
 * claim does not change that answer: it publishes the notice of an earned reward, built from the
 * goal's data, and returns the definition id as the collect type.
 */
using Newtonsoft.Json;
using Zephra.Account;
using Zephra.Net;

namespace Zephra.Rewards;

/// <summary>Replaces <see cref="LoginCalendarService"/> for developers: the calendar comes from a file that they can edit.</summary>
public sealed class MockLoginCalendarService : ILoginCalendarService
{
    /// <summary>The path of the file, relative to the top folder of the repository.</summary>
    private const string LOGIN_CALENDAR_MOCK_DATA_PATH = "src/Zephra/Rewards/Calendar/Service/Mock/logincal.json";

    private GetLoginCalendarResponse answer = new();

    public async Task<LoginCalendar> GetLoginCalendar(CancellationToken token)
    {
        // The file is read again each time, so edits show at the next load. Without a file, or if
        // it holds only null, the last answer stays; at first that is one without goals.
        if (File.Exists(LOGIN_CALENDAR_MOCK_DATA_PATH))
            answer = JsonConvert.DeserializeObject<GetLoginCalendarResponse>(await File.ReadAllTextAsync(LOGIN_CALENDAR_MOCK_DATA_PATH, token)) ?? answer;

        var calendar = answer.ToCalendar();
        // Uses the same look-up as the real service, so the file has to name items by ids that can
        // be resolved.
        await LoginCalendarService.UpdateItemRelations(calendar.Goals, CancellationToken.None);
        return calendar;
    }

    public async Task<string> ClaimLoginCalendarReward(string goalId, CancellationToken token)
    {
        await UserNotRegisteredServiceException.ThrowUnlessRegistered(nameof(ClaimLoginCalendarReward), token);
        // An unknown goal id gives an empty goal, so the notice then carries no rewards.
        var goal = Array.Find(answer.Goals, goal => goal.GoalId == goalId) ?? new GoalDataModel();
        // Only the first reward of each kind is taken, as in ToGoal. This also keeps the key
        // "amount" unique, since ToDictionary throws on a duplicate.
        var notice = new PresenceNotificationRewardEarnedPayload
        {
            TargetProfileIds = [ServiceHelper.CurrentProfileId!],
            ProfileId = ServiceHelper.CurrentProfileId,
            GameId = ServiceHelper.CurrentGameId,
            RewardId = answer.DefinitionId,
            ItemCollectIds = [""],
            ItemCollects = [.. goal.ItemRewards.Take(1).Select(static id => new RewardItemCollect { CollectId = "", ItemTemplateLookupId = id })],
            CurrencyRewards = goal.CurrencyRewards.Take(1).ToDictionary(static _ => "amount", static reward => (uint)reward.Amount),
            EventName = NotificationName.ActiveRewardEarnedEvent,
            EventVersion = "1",
            When = DateTimeOffset.Now,
        };
        EventBus.Instance.Publish(new RewardEvent(RewardEventType.ACTIVE_REWARD_RECEIVED, new RewardPayload(NotificationName.ActiveRewardEarnedEvent, notice)));
        return answer.DefinitionId ?? "";
    }

    public Task BuyDays(int targetDays, CancellationToken token) => throw new NotImplementedException("Days cannot be bought from a file.");
}
