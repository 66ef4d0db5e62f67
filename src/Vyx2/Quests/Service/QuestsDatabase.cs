using System.Diagnostics.CodeAnalysis;

namespace Vyx2.Quests;

/// <summary>All quests of the player who is signed in. They are loaded when they are first needed.</summary>
public static class QuestsDatabase
{
    /// <summary>Id of the quest whose parts are today's random goals.</summary>
    public const string RandomDailyQuestParentId = "random_daily_parent";

    private static readonly StaticState<QuestStore> Store = new(() => new QuestStore { EventQuestOnlineDefinitions = [] });
    private static readonly StaticState<QuestLoading> Loading = new(() => new QuestLoading(Store.Value));

    public static bool HasQuestData => Loading.Value.IsLoaded;

    /// <summary>Whether the loaded daily goals are those of today.</summary>
    public static bool IsUpToDate => Loading.Value.IsOfToday;

    /// <summary>The day to which the loaded daily goals belong.</summary>
    public static DateTime? Day => Loading.Value.Day;

    /// <summary>Loads the quests if necessary. Cancelling the token only stops this caller from waiting; loading continues for others.</summary>
    public static async Task GetOnlineQuestProgress(CancellationToken token)
    {
        await Loading.Value.Load(token);
        token.ThrowIfCancellationRequested();
    }

    /// <summary>Loads the quests again, because the player has got some that he did not have.</summary>
    public static Task LoadMore(CancellationToken token)
    {
        Loading.Value.OnMore();
        return GetOnlineQuestProgress(token);
    }

    /// <summary>Whether players get some quest only when they have completed this one.</summary>
    public static bool LeadsOn(Quest quest) => Store.Value.EventQuestOnlineDefinitions.Values.Any(other => other.RequiredQuestId == quest.Id);

    public static async Task<Quest> TryGetQuestAsync(string id)
    {
        await Loading.Value.Load();
        return GetQuestOrGenerateQuestIfNotFound(id);
    }

    public static async Task<IReadOnlyDictionary<string, Quest>> GetPersonalQuests()
    {
        await Loading.Value.Load();
        return Store.Value.Quests;
    }

    /// <summary>Gets a quest without loading anything. An unknown one is created.</summary>
    public static Quest GetQuestOrGenerateQuestIfNotFound(string id) => Store.Value.GenerateQuestIfNotFound(id);

    public static Quest? GetQuestOrNullIfNotFound(string id) => Store.Value.Quests.GetValueOrDefault(id);

    public static bool TryGetOnlineQuestData(string id, [NotNullWhen(true)] out PersonalQuestData? data) => Store.Value.TryGetOnlineQuestData(id, out data);

    public static bool TryGetDailyQuestDefinition(string id, [NotNullWhen(true)] out QuestData? definition) =>
        Store.Value.TryGetDailyQuestDefinition(id, out definition);

    public static bool TryGetEventQuestOnlineDefinition(string id, [NotNullWhen(true)] out QuestData? definition) =>
        Store.Value.EventQuestOnlineDefinitions.TryGetValue(id, out definition);

    public static bool HasUnclaimedDailyReward() => Store.Value.HasUnclaimedDailyReward();

    /// <summary>Number of daily goals that the player has reached today, without the one for reaching all random goals.</summary>
    public static int CountReachedDailyGoals() => Store.Value.CountReachedDailyGoals();

    /// <summary>Replaces an exchanged daily goal by the new one.</summary>
    public static void ReplaceQuest(PersonalQuestData previousQuest, PersonalQuestData newQuest, bool isRandomDailyQuest) =>
        Store.Value.ReplaceQuest(previousQuest, newQuest, isRandomDailyQuest);

    /// <summary>Stores a new total from the server. Returns whether it differs from the known one.</summary>
    public static bool UpdateProgress(string id, int total)
    {
        Loading.Value.OnNews();
        var quest = GetQuestOrNullIfNotFound(id);
        var isNews = quest is not null && quest.Progress != total;
        quest?.Progress = total;
        if (TryGetOnlineQuestData(id, out var record))
        {
            isNews |= record.Progress != total;
            record.Progress = total;
        }

        if (isNews)
            FlowEvents.Raise(VYXEvents.QuestProgressed, id);
        return isNews;
    }

    /// <summary>Forgets the player's quests at once. Data that are still loading are discarded; the task ends when loading has stopped.</summary>
    public static Task Clear()
    {
        var (store, loading) = (Store.Value, Loading.Value);
        Store.Value = new QuestStore { EventQuestOnlineDefinitions = store.EventQuestOnlineDefinitions };
        Loading.Value = new QuestLoading(Store.Value);
        store.Dispose();
        return loading.Cancel();
    }
}
