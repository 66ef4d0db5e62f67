using System.Diagnostics.CodeAnalysis;

namespace Vyx2.Quests;

/// <summary>All quests of the player who is signed in, loaded when the first one is needed.</summary>
public static class QuestsDatabase
{
    /// <summary>Its parts are today's random goals.</summary>
    public const string RandomDailyQuestParentId = "random_daily_parent";

    private static readonly StaticState<QuestStore> Store = new(() => new QuestStore { EventQuestOnlineDefinitions = [] });
    private static readonly StaticState<QuestLoading> Loading = new(() => new QuestLoading(Store.Value));

    public static bool HasQuestData => Loading.Value.IsLoaded;

    /// <summary>Whether the goals that it knows are those of today.</summary>
    public static bool IsUpToDate => Loading.Value.IsOfToday;

    /// <summary>The day to which the known goals belong.</summary>
    public static DateTime? Day => Loading.Value.Day;

    /// <summary>What is under way goes on for others when this caller has gone.</summary>
    public static async Task GetOnlineQuestProgress(CancellationToken token)
    {
        await Loading.Value.Load(token);
        token.ThrowIfCancellationRequested();
    }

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

    /// <summary>Never loads; an unknown quest comes into being.</summary>
    public static Quest GetQuestOrGenerateQuestIfNotFound(string id) => Store.Value.GenerateQuestIfNotFound(id);

    public static Quest? GetQuestOrNullIfNotFound(string id) => Store.Value.Quests.GetValueOrDefault(id);

    public static bool TryGetOnlineQuestData(string id, [NotNullWhen(true)] out PersonalQuestData? data) => Store.Value.TryGetOnlineQuestData(id, out data);

    public static bool TryGetDailyQuestDefinition(string id, [NotNullWhen(true)] out QuestData? definition) =>
        Store.Value.TryGetDailyQuestDefinition(id, out definition);

    public static bool TryGetEventQuestOnlineDefinition(string id, [NotNullWhen(true)] out QuestData? definition) =>
        Store.Value.EventQuestOnlineDefinitions.TryGetValue(id, out definition);

    public static bool HasUnclaimedDailyReward() => Store.Value.HasUnclaimedDailyReward();

    /// <summary>How many of today's goals the player has reached, not counting the one for all random ones.</summary>
    public static int CountReachedDailyGoals() => Store.Value.CountReachedDailyGoals();

    /// <summary>Puts a goal into the place of the one that it was swapped for.</summary>
    public static void ReplaceQuest(PersonalQuestData previousQuest, PersonalQuestData newQuest, bool isRandomDailyQuest) =>
        Store.Value.ReplaceQuest(previousQuest, newQuest, isRandomDailyQuest);

    /// <summary>Takes a new total from the service, by whichever way it came. Says whether it is news.</summary>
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

    /// <summary>Forgets the player at once. What is still being loaded for him reaches nobody; the task ends when it has come.</summary>
    public static Task Clear()
    {
        var (store, loading) = (Store.Value, Loading.Value);
        Store.Value = new QuestStore { EventQuestOnlineDefinitions = store.EventQuestOnlineDefinitions };
        Loading.Value = new QuestLoading(Store.Value);
        store.Dispose();
        return loading.Cancel();
    }
}
