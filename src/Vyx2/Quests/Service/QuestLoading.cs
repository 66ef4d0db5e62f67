namespace Vyx2.Quests;

/// <summary>Loads all quests of a player once per day. After a failure the next request tries again.</summary>
internal sealed class QuestLoading(QuestStore store)
{
    private readonly SimpleLock loading = new();
    private readonly CancellationTokenSource end = new();
    private Task<bool>? definitions;
    private Task<QuestsData?>? progress;
    private DateTime answeredOn;
    private bool isOvertaken;
    private bool hasMore;

    /// <summary>The day to which the loaded daily goals belong. Null until they have loaded.</summary>
    public DateTime? Day { get; private set; }

    public bool IsLoaded => Day is not null;

    /// <summary>Whether the loaded goals are those of today. New goals start at midnight UTC.</summary>
    public bool IsOfToday => Day == Today.Date;

    /// <summary>Must be called when progress was counted. An answer that is still loading may not contain it, so it is requested again.</summary>
    public void OnNews() => isOvertaken = true;

    /// <summary>Must be called when the player gets quests that he did not have. The next request loads them.</summary>
    public void OnMore() => hasMore = true;

    public async Task Load(CancellationToken token = default)
    {
        using var only = await loading.Hold(token);
        end.Token.ThrowIfCancellationRequested();
        if (IsOfToday && !hasMore)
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

        // The progress can only be read after the definitions, because those contain targets and requirements.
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

    /// <summary>Cancels loading and waits until it has ended.</summary>
    public async Task Cancel()
    {
        end.Cancel();
        using var rest = await loading.Hold();
    }

    /// <summary>Whether a request must be sent again, because there was none or it has ended with an exception.</summary>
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
        isOvertaken = hasMore = false;
        var request = new GetAllQuestsRequest();
        var answer = await request.TrySend(end.Token);

        // Stored now, because midnight may pass before the answer is used. The answer has just updated the server's time.
        answeredOn = Today.Date;
        return request.Failed ? null : answer;
    }
}
