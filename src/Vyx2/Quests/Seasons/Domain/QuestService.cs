/*
 * Keeps one Quest object per definition id and writes everything the server says about it into
 * that object. GetQuests merges two answers, the definitions (target, rewards, children) and the
 * player's records (state, progress). Later changes come from the answers to ProgressQuest and
 * ChangeQuestState and from pushed progress events. All of them find their quest in the same
 * dictionary, which ClearCache replaces with an empty one.
 */
using Zephra.Net;

namespace Vyx2.Quests.Seasons;

public sealed class QuestService : IQuestService
{
    private Dictionary<string, IQuest> quests = [];

    public QuestService()
    {
        PresenceConnection.Instance.RegisterToNotification<QuestProgressedEventData>("questProgressedEvent", OnProgressed);
    }

    public IReadOnlyCollection<IQuest> Known => quests.Values;

    public async Task<IReadOnlyDictionary<string, IQuest>> GetQuests(CancellationToken token)
    {
        // Signing out replaces the field. An answer that arrives later still updates the previous player's quests.
        var known = quests;
        // The two answers may arrive in either order. Whichever comes first creates the quest
        // through GetOrCreate, and the other fills in the rest of the same object.
        await Task.WhenAll(GetDefinitions(), GetProgress());
        return known;

        async Task GetDefinitions() => Define(known, await new GetQuestDefinitionRequest(QuestType.SeasonalQuest).Send(token));

        async Task GetProgress()
        {
            var records = await new GetQuestRequest(QuestType.SeasonalQuest).Send(token);
            Update(known, records);
            // Children count as present too, so the nested records are flattened first. A quest
            // without a record goes back to None, which matters on a second load, when it may
            // still have an older state. Quests that are defined only after this loop start as
            // None anyway.
            var present = records.SelectMany(WithParts).Select(record => record.DefinitionId).ToHashSet();
            foreach (var (id, quest) in known)
            {
                if (!present.Contains(id))
                    ((Quest)quest).State = QuestState.None;
            }
        }
    }

    public async Task ProgressQuest(string definitionId, CancellationToken token)
    {
        // Taken before the request is sent, so that an answer arriving after ClearCache does not
        // reach the new dictionary.
        var known = quests;
        var answer = await new ProgressQuestRequest(definitionId).Send(token);
        // The server's total is taken over and nothing is added locally. An id that is not loaded
        // is ignored.
        if (known.TryGetValue(definitionId, out var quest))
            ((Quest)quest).Progress = answer.Progress;
    }

    public async Task ChangeQuestState(string definitionId, QuestState state, CancellationToken token)
    {
        var known = quests;
        var answer = await new ChangeQuestStateRequest(definitionId, state).Send(token);
        // The quest and its parent are updated only if they are already known, and either may be
        // missing from the answer. Unlocked quests take the other path below, which creates those
        // that are not known yet.
        foreach (var record in new[] { answer.Quest, answer.ParentQuest })
        {
            if (record is not null && known.TryGetValue(record.DefinitionId, out var quest))
                Update((Quest)quest, record, "ChangeQuestStateRequest: Received undefined quest state");
        }

        Update(known, answer.UnlockedQuests);
    }

    public void ClearCache() => quests = [];

    /// <summary>
    /// Gives the record itself and then all its descendants, at any depth. A record with two
    /// childless children yields three records.
    /// </summary>
    private static IEnumerable<PersonalQuestData> WithParts(PersonalQuestData record) => record.Children.SelectMany(WithParts).Prepend(record);

    /// <summary>
    /// Entries are added to the dictionary only here, and they are Quest objects. The casts from
    /// IQuest to Quest in this class rely on that.
    /// </summary>
    private static Quest GetOrCreate(Dictionary<string, IQuest> known, string id)
    {
        if (!known.TryGetValue(id, out var quest))
            known[id] = quest = new Quest(id);
        return (Quest)quest;
    }

    private static void Define(Dictionary<string, IQuest> known, QuestData[] definitions)
    {
        foreach (var definition in definitions)
        {
            var quest = GetOrCreate(known, definition.DefinitionId);
            quest.RequiredQuestId = definition.RequiredQuestId;
            quest.Target = definition.Target;
            quest.ItemRewards = definition.ItemRewards;
            quest.XpReward = definition.XpReward;
            // The children must be defined before AddParts, which looks them up by id and would
            // throw for one that is not in the dictionary yet.
            Define(known, definition.Children);
            AddParts(known, quest, definition.Children.Select(child => child.DefinitionId));
            if (definition.CurrencyRewards.Length > 0)
                quest.CurrencyRewards = [.. definition.CurrencyRewards.Select(reward => new CurrencyReward(reward.Type, reward.Amount))];
        }
    }

    private static void AddParts(Dictionary<string, IQuest> known, Quest quest, IEnumerable<string> ids)
    {
        foreach (var id in ids)
            quest.AddChild(known[id]);
    }

    private void Update(Dictionary<string, IQuest> known, PersonalQuestData[] records)
    {
        foreach (var record in records)
        {
            var quest = GetOrCreate(known, record.DefinitionId);
            Update(quest, record, "ConvertQuestDTOs: Recieved undefined quest state " + record.StateName);
            // As in Define, the recursion creates the children before they are attached to their
            // parent.
            Update(known, record.Children);
            AddParts(known, quest, record.Children.Select(child => child.DefinitionId));
        }
    }

    /// <summary>Updates a quest from the server's data. If the game does not know the new state, the old state is kept.</summary>
    private void Update(Quest quest, PersonalQuestData record, string unknownState)
    {
        quest.Progress = record.Progress;
        // TryParse also accepts the number of a state. "2" is parsed as Active, but that name
        // differs from the text, so it is reported and the old state stays. The progress has been
        // taken over by then in either case.
        if (Enum.TryParse<QuestState>(record.StateName, out var state) && state.ToString() == record.StateName)
            quest.State = state;
        else
            Report.Error(unknownState, "Invalid state: " + record.StateName);
    }

    /// <summary>
    /// Works on the current dictionary, not on one captured earlier, and replaces the progress with
    /// the total from the event. News about a quest that is not loaded is dropped.
    /// </summary>
    private void OnProgressed(QuestProgressedEventData news)
    {
        if (quests.TryGetValue(news.QuestId, out var quest))
            ((Quest)quest).Progress = news.TotalProgress;
    }
}
