namespace Vyx2.Quests;

/// <summary>Asks the service once a day for all quests of a player, and again after a failure.</summary>
internal sealed class QuestLoading(QuestStore store)
{
    private readonly SimpleLock loading = new();
    private readonly CancellationTokenSource end = new();
    private Task<bool>? definitions;
    private Task<QuestsData?>? progress;
    private DateTime answeredOn;
    private bool isOvertaken;

    /// <summary>The day whose goals are known; null before any have come.</summary>
    public DateTime? Day { get; private set; }

    public bool IsLoaded => Day is not null;

    /// <summary>Goals begin anew at midnight UTC.</summary>
    public bool IsOfToday => Day == Today.Date;

    /// <summary>What is being loaded may lack something that has been counted just now.</summary>
    public void OnNews() => isOvertaken = true;

    public async Task Load(CancellationToken token = default)
    {
        using var only = await loading.Hold(token);
        end.Token.ThrowIfCancellationRequested();
        if (IsOfToday)
            return;

        if (IsSpent(definitions))
            definitions = GetAndParseOnlineDefinitions();
        if (IsSpent(progress))
            progress = GetProgress();

        if (!await definitions!)
        {
            Report.Error("Failed to get parsed quest definitions: ");
            (definitions, progress) = (null, null);
            return;
        }

        // Targets and requirements stand in the definitions, so the progress is read after them, whichever came first.
        var answer = await progress!;
        while (answer is not null && isOvertaken)
            answer = await GetProgress();
        progress = null;
        end.Token.ThrowIfCancellationRequested();
        if (answer is null)
        {
            Report.Error("Failed to get parsed quest tasks: ");
            return;
        }

        store.ParsePersonalQuestData(answer.Quests);
        (definitions, Day) = (null, answeredOn);
        DailyQuestNotificationController.Instance.ShowNotifications(store.HasUnclaimedDailyReward());
        FlowEvents.Raise(VYXEvents.QuestsFetched);
    }

    /// <summary>Ends when no load is under way any more.</summary>
    public async Task Cancel()
    {
        end.Cancel();
        using var rest = await loading.Hold();
    }

    /// <summary>A fetch that ended with an exception is not kept.</summary>
    private static bool IsSpent(Task? fetch) => fetch is null or { IsFaulted: true } or { IsCanceled: true };

    private async Task<bool> GetAndParseOnlineDefinitions()
    {
        var request = new GetAllQuestsDefinitions();
        if (await request.TrySend(end.Token) is not { } answer || request.Failed)
            return false;

        store.ParseOnlineQuestDefinitions(answer.QuestDefinitions);
        return true;
    }

    private async Task<QuestsData?> GetProgress()
    {
        isOvertaken = false;
        var request = new GetAllQuestsRequest();
        var answer = await request.TrySend(end.Token);

        // The answer has brought the time of the service. Midnight may come before the answer is used.
        answeredOn = Today.Date;
        return request.Failed ? null : answer;
    }
}
