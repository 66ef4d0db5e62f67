namespace Vyx2.Quests;

/// <summary>Finds quests and reports their changes to the server.</summary>
public static class QuestManager
{
    private const double SecondsBeforeRetry = 0.1;

    private static readonly StaticState<CanRerollState> CanReroll = new(() => CanRerollState.None);
    private static readonly StaticState<int> RemainingReroll = new(() => 0);
    private static readonly StaticState<DateTime> DayOfRerolls = new(() => default);

    /// <summary>Gets a quest, after loading the player's quests if necessary. Returns null if that fails.</summary>
    public static async Task<Quest?> TryGetQuest(string id)
    {
        try
        {
            return await QuestsDatabase.TryGetQuestAsync(id);
        }
        catch (OperationCanceledException)
        {
            Log.Info("TryGetQuest was cancelled via token");
        }
        catch (Exception e)
        {
            Report.Exception(e, "Quest failed to get quest data with id " + id);
        }

        return null;
    }

    public static Task<Quest?> TryGetQuest(IntroQuestId id) => TryGetQuest(id.ToString());

    /// <summary>Gets a quest without loading anything. An unknown one is created as an empty quest that exists only in the client.</summary>
    public static Quest GetQuest(string id) => QuestsDatabase.GetQuestOrGenerateQuestIfNotFound(id);

    /// <inheritdoc cref="GetQuest(string)"/>
    public static Quest GetQuest(IntroQuestId id) => GetQuest(id.ToString());

    public static Quest? GetQuestOrNullIfNotFound(string id) => QuestsDatabase.GetQuestOrNullIfNotFound(id);

    /// <summary>Starts or stops a quest. If the server refuses twice, the quest does not change.</summary>
    public static async Task SetQuestActiveState(Quest quest, bool active)
    {
        SetNextObjective(quest, active);
        if (quest.IsActive == active)
            return;

        // A quest can begin with steps that count as done.
        int? total = null;
        if (!await Update() && !await UpdateAgain())
            return;

        quest.IsActive = active;
        if (total is { } progress)
            QuestsDatabase.UpdateProgress(quest.Id, progress);

        async Task<bool> UpdateAgain()
        {
            await App.Loop.Seconds(SecondsBeforeRetry);
            return await Update();
        }

        async Task<bool> Update()
        {
            var request = new UpdateQuestState(quest, active ? QuestState.Active : QuestState.Inactive);
            await request.TrySend(CancellationToken.None);
            total = request.Total;
            if (request.Failed)
                Report.Error("Failed to update quest state: " + request.GetResponseErrorMessage());
            return !request.Failed;
        }
    }

    public static void SetNextObjective(Quest quest, bool active)
    {
        if (active && quest.CurrentPart is null)
            CompletePartOfQuest.SetNextObjective(quest);
    }

    public static async Task<bool> SetServerQuestAsCompleted(Quest quest)
    {
        var request = new UpdateQuestState(quest, QuestState.Complete);
        await request.TrySend(CancellationToken.None);
        if (!request.Completed)
            return false;

        quest.IsActive = false;
        quest.Completed = true;
        quest.Awarded = true;
        if (QuestsDatabase.LeadsOn(quest))
            await QuestsDatabase.LoadMore(CancellationToken.None);
        return true;
    }

    /// <summary>Adds one step to the quest's progress. Returns false if the server refuses.</summary>
    public static async Task<bool> SetQuestPartAsCompletedOnServer(Quest quest)
    {
        var before = quest.Progress;
        var request = new AddOneToQuestProgression(quest);
        if (!await request.TrySend(CancellationToken.None))
        {
            FlowEvents.Raise(VYXEvents.QuestProgressFailed, quest.Id);
            return false;
        }

        if (!QuestsDatabase.TryGetOnlineQuestData(quest.Id, out _))
            Report.Error("After pogressed local quest failed to Get Online Quest Data", quest.Id);
        QuestsDatabase.UpdateProgress(quest.Id, request.Total ?? before + 1);
        return true;
    }

    public static async Task<bool> CanReplaceOneRandomDailyQuests(CancellationToken token)
    {
        if (CanReroll.Value != CanRerollState.None && DayOfRerolls.Value == Today.Date)
            return CanReroll.Value == CanRerollState.True;

        var request = new CanReplaceOneRandomDailyQuests();
        var remaining = await request.TrySend(token);
        if (request.Completed)
            SetRemaining(remaining);
        return remaining > 0 || (request.Failed && request.HttpResponse is not null);
    }

    /// <summary>Exchanges a random daily goal. Returns the new goal; the caller must replace the old one by it.</summary>
    public static async Task<PersonalQuestData?> ReplaceOneRandomDailyQuestsRequest(string questId, CancellationToken token)
    {
        var request = new ReplaceOneRandomDailyQuests(questId);
        var quest = await request.TrySend(token);
        if (quest is not null && request.Completed)
            SetRemaining(RemainingReroll.Value - 1);
        return quest;
    }

    /// <summary>Stores whether goals may be exchanged. The value is valid until midnight.</summary>
    public static void SetRerollState(bool status) => (CanReroll.Value, DayOfRerolls.Value) = (status ? CanRerollState.True : CanRerollState.False, Today.Date);

    public static void Reset() => (CanReroll.Value, RemainingReroll.Value) = (CanRerollState.None, 0);

    /// <inheritdoc cref="QuestsDatabase.Clear"/>
    public static Task Clear() => QuestsDatabase.Clear();

    private static void SetRemaining(int remaining)
    {
        RemainingReroll.Value = remaining;
        SetRerollState(remaining > 0);
    }
}
