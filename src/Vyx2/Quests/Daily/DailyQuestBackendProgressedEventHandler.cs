/*
 * Turns a progress event into a host banner and an analytics event, but only if the goal is
 * reached and has a daily definition. The banner's text and remark come from the relation files,
 * its picture from the progress of the parent goal. IsNews decides whether the announcement still
 * matters, both for the banner and for the reward notification.
 */
using Vyx2.Analytics;
using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>Lets the host announce that a daily goal is reached.</summary>
public sealed class DailyQuestBackendProgressedEventHandler : IEventHandler<DailyQuestBackendProgressedEvent>
{
    private const float SecondsToRead = 5f;
    private const string AllReachedKey = "VYX2_DAILYGOALS_COMPLETE";
    private const string RewardReadyKey = "VYX2_HOST_REWARD_REACHED";
    private const string FirstOfDayKey = "VYX2_HOST_GOAL_FIRST_OF_DAY";
    private const string HostImage = "recap_btn_dailygoals";

    public void Execute(DailyQuestBackendProgressedEvent e)
    {
        // DailyQuestController updates the parent's count before it publishes this event for a
        // random goal. With two random goals reached, GetHostImage therefore picks
        // "recap_btn_randailygoals23".
        if (e.Quest.HasReachedGoal && QuestsDatabase.TryGetDailyQuestDefinition(e.Quest.DefinitionId, out var definition))
            Announce(definition).Detach("DailyQuestBackendProgressedEventHandler:Execute failed to load assets");
    }

    private static async Task Announce(QuestData definition)
    {
        QuillfenEntityActionHandler.CreateEvent("daily_goal", "complete", definition.AnalyticsKind, definition.DefinitionId);
        var isForAll = definition.DefinitionId == QuestsDatabase.RandomDailyQuestParentId;
        // The goal for all random goals takes precedence. Otherwise a count of 1 means that this
        // is the first goal reached today. Any other count gives null, and the remark from the
        // goal's own relation is used instead.
        var remark = isForAll ? RewardReadyKey : QuestsDatabase.CountReachedDailyGoals() == 1 ? FirstOfDayKey : null;
        var goal = await FindRelation(definition.DefinitionId);
        // IsWanted is passed as a function, not as a result, so it gives the state at the time it
        // is called. A goal without a relation gets an empty text.
        Controllers.Get<HostNotificationPopupHandler>().Open(new HostNotificationData
        {
            Kind = NoticeKind.Banner,
            IsWanted = () => IsNews(definition),
            Locale = isForAll ? AllReachedKey : goal?.DescriptionLocales ?? "",
            Remark = remark ?? goal?.Remark,
            HostImage = GetHostImage(definition),
            TimeToExist = SecondsToRead,
            StrikeThrough = true,
            DispatchType = HostNotificationDispatchType.DailyQuest,
        });
        // Loading the relations took time in which the reward may have been claimed, so this is
        // checked now and not at the start.
        if (definition.HasReward && IsNews(definition))
            DailyQuestNotificationController.Instance.ShowNotifications(true);
    }

    /// <summary>
    /// Whether the player still has this goal today, and has not taken the reward to which it led. Random goals have none of their own, but one for all.
    /// </summary>
    private static bool IsNews(QuestData definition) =>
        QuestsDatabase.TryGetOnlineQuestData(definition.DefinitionId, out var goal) && goal.HasReachedGoal
        && !(QuestsDatabase.TryGetOnlineQuestData(definition.HasReward ? definition.DefinitionId : definition.ParentDefinitionId, out var paid) && paid.IsClaimed);

    /// <summary>
    /// Searches the fixed goals before the random ones and returns the first match, or null if
    /// neither list names the quest.
    /// </summary>
    private static async Task<DailyQuestRelation?> FindRelation(string questId)
    {
        using var fixedGoals = await DailyQuestRelationConfigLoader.LoadConfig(DailyQuestRelationConfigLoader.FixedGoals, CancellationToken.None);
        using var randomGoals = await DailyQuestRelationConfigLoader.LoadConfig(DailyQuestRelationConfigLoader.RandomGoals, CancellationToken.None);
        return fixedGoals.Result!.ContainerToQuestId.Concat(randomGoals.Result!.ContainerToQuestId).FirstOrDefault(relation => relation.QuestId == questId);
    }

    /// <summary>The picture of the host's banner. For random goals it shows how many of them are reached.</summary>
    private static string GetHostImage(QuestData definition) =>
        QuestsDatabase.TryGetOnlineQuestData(definition.ParentDefinitionId, out var parent) && parent.Progress is >= 1 and <= 3
            ? $"recap_btn_randailygoals{parent.Progress}3"
            : HostImage;
}
