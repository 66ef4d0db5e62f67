using System.Numerics;
using Vyx2.Analytics;
using Vyx2.Rewards;
using Zephra.Net;

namespace Vyx2.Quests;

/// <summary>Counts the player's actions for his daily goals and claims the rewards.</summary>
public sealed class DailyQuestController : BaseController
{
    private const double SecondsBeforeRetry = 0.5;

    /// <summary>HTTP status codes after which a retry is useless.</summary>
    private static readonly long[] InvalidResponseCodes = [400, 401, 403, 404, 409, 410];

    private CancellationTokenSource running = new();

    private static PersonalQuestData[]? RandomGoals =>
        QuestsDatabase.TryGetOnlineQuestData(QuestsDatabase.RandomDailyQuestParentId, out var parent) ? parent.Children : null;

    public override void Initialize()
    {
        base.Initialize();
        PresenceConnection.Instance.RegisterToNotification<QuestProgressedEventData>("questProgressedEvent", QuestProgressedEvent);
        EventBus.Instance.BindToEvent<NewsMissedEvent>(_ => CatchUp().Detach("Goals may not show what was counted while the line was down"));
        EventBus.Instance.BindToEvent<NewDayEvent>(_ => ReadNewGoals().Detach("The goals of the new day are not known yet"));
        App.Scenes.Loaded += scene => FlowEvents.Raise(VYXEvents.ChatroomNameLoaded, scene.Name);
    }

    /// <summary>Handles a message from the server with new progress.</summary>
    public void QuestProgressedEvent(QuestProgressedEventData data)
    {
        if (!TryUpdateProgress(data.QuestId, data.TotalProgress) && data.QuestId == QuestsDatabase.RandomDailyQuestParentId
            && QuestsDatabase.TryGetOnlineQuestData(data.QuestId, out var parent) && parent.HasReachedGoal)
        {
            // The progress was already updated together with the last random goal, but no event was published for it.
            EventBus.Instance.Publish(new DailyQuestBackendProgressedEvent(parent));
        }
    }

    /// <summary>Counts an action of the player, if he has this goal today and has not reached it yet.</summary>
    public void QuestProgressedInClient(DailyQuestClientProgressEvent e) => CountStep(e.Type, e.Occasion).Detach("A step towards a goal was not counted");

    public void QuestClaimedInClient(DailyQuestClaimedEvent e) => Claim(e.Quest).Detach("The reward of a goal was not claimed");

    /// <summary>Cancels running requests when the player signs out.</summary>
    public void StopRunningProcesses()
    {
        running.Cancel();
        running.Dispose();
        running = new CancellationTokenSource();
    }

    /// <summary>
    /// Updates the progress. The same total can arrive twice, as an answer and as a message from the server; only the first one counts.
    /// </summary>
    private static bool TryUpdateProgress(string questId, int total)
    {
        if (!QuestsDatabase.UpdateProgress(questId, total))
            return false;

        if (QuestsDatabase.TryGetOnlineQuestData(questId, out var quest))
        {
            IncreaseRandomDailyParentQuest(quest);
            EventBus.Instance.Publish(new DailyQuestBackendProgressedEvent(quest));
            AutoClaimIfNoRewards(quest);
        }

        return true;
    }

    private static void IncreaseRandomDailyParentQuest(PersonalQuestData quest)
    {
        if (QuestsDatabase.TryGetDailyQuestDefinition(quest.DefinitionId, out var definition)
            && QuestsDatabase.TryGetOnlineQuestData(definition.ParentDefinitionId, out var parent))
            parent.Progress = parent.Children.Count(child => child.HasReachedGoal);
    }

    private static void AutoClaimIfNoRewards(PersonalQuestData quest)
    {
        if (quest is { HasReachedGoal: true, IsClaimed: false }
            && QuestsDatabase.TryGetDailyQuestDefinition(quest.DefinitionId, out var definition) && !definition.HasReward)
            EventBus.Instance.Publish(new DailyQuestClaimedEvent(quest));
    }

    /// <summary>Replaces the random goals that the player has exchanged on another machine. A new goal has the place of the old one.</summary>
    private static bool TakeExchanged(PersonalQuestData[] present)
    {
        var goals = Array.Find(present, quest => quest.DefinitionId == QuestsDatabase.RandomDailyQuestParentId)?.Children ?? [];
        var exchanged = (RandomGoals ?? []).Zip(goals).Where(pair => pair.First.DefinitionId != pair.Second.DefinitionId).ToList();
        foreach (var (former, other) in exchanged)
            QuestsDatabase.ReplaceQuest(former, other, isRandomDailyQuest: true);
        if (exchanged.Count > 0)
            QuestManager.Reset();
        return exchanged.Count > 0;
    }

    private static void ShowReward(PersonalQuestData quest)
    {
        quest.State = QuestState.Awarded;
        if (DailyQuestNotificationController.Instance.IsShowingNotifications())
            DailyQuestNotificationController.Instance.ShowWhatWaits();
        if (QuestsDatabase.TryGetDailyQuestDefinition(quest.DefinitionId, out var definition))
            SpecialEffectMovement.Instance.PlayAnimation(
                Vector3.Zero, definition.CalculateXpReward(), definition.GetCurrencyReward("soft"), definition.GetCurrencyReward("hard"));
        QuillfenEntityActionHandler.CreateEvent("daily_goal", "claim", definition?.AnalyticsKind ?? "repeated_goal", quest.DefinitionId);
    }

    private async Task ReadNewGoals()
    {
        if (QuestsDatabase.HasQuestData)
            await QuestsDatabase.GetOnlineQuestProgress(running.Token);
    }

    /// <summary>Takes over what was counted, claimed and exchanged meanwhile, be it by the backend or on another machine.</summary>
    private async Task CatchUp()
    {
        // A load that is already running may contain old numbers, so the progress is requested again afterwards.
        await QuestsDatabase.GetOnlineQuestProgress(running.Token);
        var goals = RandomGoals;
        if (await new GetAllQuestsRequest().TrySend(running.Token) is not { } answer)
            return;

        // If the player has just exchanged a goal here, the answer may still name the old one.
        var isCorrected = RandomGoals == goals && TakeExchanged(answer.Quests);
        var records = answer.Quests.SelectMany(quest => quest.Children.Append(quest)).ToList();
        foreach (var claimed in records.Where(record => record.IsClaimed))
        {
            if (!QuestsDatabase.TryGetOnlineQuestData(claimed.DefinitionId, out var known) || known.IsClaimed)
                continue;

            known.State = claimed.State;
            isCorrected = true;
        }

        // All numbers are compared before the first one is handled, because a random goal also changes the number of the one for all of them.
        foreach (var record in records.Where(IsNews).ToList())
            QuestProgressedEvent(new QuestProgressedEventData { QuestId = record.DefinitionId, TotalProgress = record.Progress });

        if (!isCorrected)
            return;

        DailyQuestNotificationController.Instance.ShowWhatWaits();
        EventBus.Instance.Publish(new DailyQuestsCorrectedEvent());

        // A message from the server may already have brought a newer number than this answer.
        static bool IsNews(PersonalQuestData record) =>
            QuestsDatabase.TryGetOnlineQuestData(record.DefinitionId, out var known) && known.Progress < record.Progress;
    }

    /// <summary>Counts one step. The goals are loaded first, because this may be the first action after midnight.</summary>
    private async Task CountStep(string questId, string? occasion)
    {
        await QuestsDatabase.GetOnlineQuestProgress(running.Token);
        if (QuestsDatabase.TryGetOnlineQuestData(questId, out var quest) && QuestsDatabase.TryGetDailyQuestDefinition(questId, out var definition)
            && quest.Progress < definition.Target)
            await UpdateDatabase(quest, occasion);
    }

    /// <summary>Counts one step at the backend. If that fails, asks for its numbers, because the step may have been counted without an answer.</summary>
    private async Task UpdateDatabase(PersonalQuestData quest, string? occasion)
    {
        var before = quest.Progress;
        if (await Send<AddOneToQuestProgression, bool>(() => new AddOneToQuestProgression(quest.DefinitionId, occasion)) is not { } request)
            await CatchUp();

        // A message from the server may already have brought a newer number than this answer.
        else if ((request.Total ?? before + 1) is var total && total > quest.Progress)
            TryUpdateProgress(quest.DefinitionId, total);
    }

    private async Task Claim(PersonalQuestData quest)
    {
        quest.IsBeingClaimed = true;
        var claim = await Send<UpdateDailyQuestState, QuestState>(() => new UpdateDailyQuestState(quest, QuestState.Complete));
        quest.IsBeingClaimed = false;
        if (claim is not null)
            ShowReward(quest);
        else
            EventBus.Instance.Publish(new DailyQuestsCorrectedEvent());
    }

    /// <summary>Sends a request and tries once more after a failure. Returns the successful request, or null.</summary>
    private async Task<TRequest?> Send<TRequest, TResult>(Func<TRequest> create)
        where TRequest : ServiceBaseRequest<TResult>
    {
        var request = create();
        await request.TrySend(running.Token);
        if (!request.Completed && !InvalidResponseCodes.Contains(request.GetResponseCode()))
        {
            await App.Loop.Seconds(SecondsBeforeRetry, running.Token);
            request = create();
            await request.TrySend(running.Token);
        }

        return request.Completed ? request : null;
    }
}
