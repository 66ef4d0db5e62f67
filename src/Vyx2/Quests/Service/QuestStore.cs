using System.Diagnostics.CodeAnalysis;

namespace Vyx2.Quests;

/// <summary>The quests of one player: their definitions, his progress, and the <see cref="Quest"/> objects that are created from them.</summary>
internal sealed class QuestStore
{
    private readonly Dictionary<string, Quest> questProgress = [];
    private readonly Dictionary<string, PersonalQuestData> onlineProgressData = [];
    private readonly Dictionary<string, Quest> eventQuestDefinitions = [];
    private readonly Dictionary<string, QuestData> dailyQuestDefinitions = [];

    /// <summary>All quests that were requested or that the player has started. The objects are updated when the quests change.</summary>
    public IReadOnlyDictionary<string, Quest> Quests => questProgress;

    /// <summary>Definitions of event quests. They are kept when the player signs out, because rewards may still be displayed then.</summary>
    public required Dictionary<string, QuestData> EventQuestOnlineDefinitions { get; init; }

    public bool TryGetOnlineQuestData(string id, [NotNullWhen(true)] out PersonalQuestData? data) => onlineProgressData.TryGetValue(id, out data);

    public bool TryGetDailyQuestDefinition(string id, [NotNullWhen(true)] out QuestData? definition) => dailyQuestDefinitions.TryGetValue(id, out definition);

    public bool HasUnclaimedDailyReward() => onlineProgressData.Values.Any(record =>
        !record.IsClaimed && dailyQuestDefinitions.TryGetValue(record.DefinitionId, out var definition) && record.Progress == definition.Target);

    public int CountReachedDailyGoals() => onlineProgressData.Values.Count(record => record.Children.Length == 0 && record.HasReachedGoal);

    /// <summary>
    /// Reads the definitions. Earlier ones are removed first, because they may come from an answer that could not be used completely.
    /// </summary>
    public void ParseOnlineQuestDefinitions(QuestData[] definitions)
    {
        eventQuestDefinitions.Clear();
        dailyQuestDefinitions.Clear();
        foreach (var definition in definitions)
        {
            if (definition.QuestType == QuestType.EventQuest)
                AddTemplate(definition, parent: null);
            else
                AddDailyDefinition(definition);
        }
    }

    public void ParsePersonalQuestData(PersonalQuestData[] records)
    {
        onlineProgressData.Clear();
        foreach (var record in records)
            Parse(record);
    }

    /// <summary>Gets a quest. If it is unknown, a new one is created that exists only in the client.</summary>
    public Quest GenerateQuestIfNotFound(string id)
    {
        if (questProgress.TryGetValue(id, out var known))
            return known;

        var quest = eventQuestDefinitions.TryGetValue(id, out var template) ? CloneWithFamily(template) : new Quest(id);
        return questProgress.TryAdd(id, quest) ? quest : questProgress[id];
    }

    public void ReplaceQuest(PersonalQuestData previousQuest, PersonalQuestData newQuest, bool isRandomDailyQuest)
    {
        if (onlineProgressData.Remove(previousQuest.DefinitionId))
            onlineProgressData[newQuest.DefinitionId] = newQuest;

        if (isRandomDailyQuest && onlineProgressData.TryGetValue(QuestsDatabase.RandomDailyQuestParentId, out var parent))
            parent.Children = [.. parent.Children.Select(child => child == previousQuest ? newQuest : child)];
    }

    public void Dispose()
    {
        foreach (var quest in questProgress.Values)
            quest.Dispose();
    }

    private void AddDailyDefinition(QuestData definition)
    {
        if (definition.QuestType is not (QuestType.StaticDailyQuest or QuestType.RandomDailyQuest))
            return;

        dailyQuestDefinitions[definition.DefinitionId] = definition;
        Array.ForEach(definition.Children, AddDailyDefinition);
    }

    private Quest AddTemplate(QuestData definition, Quest? parent)
    {
        var template = new Quest(definition.DefinitionId) { Parent = parent };
        EventQuestOnlineDefinitions[definition.DefinitionId] = definition;
        eventQuestDefinitions.Add(definition.DefinitionId, template);
        template.Parts.AddRange(definition.Children.Select(child => AddTemplate(child, template)));
        return template;
    }

    private Quest Parse(PersonalQuestData record)
    {
        var id = record.DefinitionId;
        if (!questProgress.TryGetValue(id, out var quest))
            questProgress[id] = quest = new Quest(id);

        var definition = EventQuestOnlineDefinitions.GetValueOrDefault(id);
        quest.IsActive = record.State == QuestState.Active;
        quest.Completed = record.IsClaimed;
        quest.Awarded = record.State == QuestState.Awarded;
        quest.IsAvailable = true;
        quest.IsOnline = true;
        quest.Progress = record.Progress;
        quest.Target = definition?.Target ?? quest.Target;
        foreach (var child in record.Children)
        {
            var part = Parse(child);
            part.Parent = quest;
            if (part.IsActive)
                quest.CurrentPart = part;

            // The quest may have been created earlier as a requirement of another quest, and then it already has its parts.
            if (!quest.Parts.Contains(part))
                quest.Parts.Add(part);
        }

        if (definition is { RequiredQuestId.Length: > 0 })
            quest.RequiredQuest = GenerateQuestIfNotFound(definition.RequiredQuestId);
        onlineProgressData[id] = record;
        return quest;
    }

    /// <summary>Creates a quest from its template. If the quest is part of a larger one, that one is created with it.</summary>
    private Quest CloneWithFamily(Quest template)
    {
        var clone = template.Clone(template.Parent is { } parent ? GenerateQuestIfNotFound(parent.Id) : null);
        if (!questProgress.ContainsKey(template.Id))
            ShareParts(clone);
        return clone;
    }

    /// <summary>Replaces parts that already exist as separate objects, so that there is only one object for each quest.</summary>
    private void ShareParts(Quest quest)
    {
        for (var i = 0; i < quest.Parts.Count; i++)
        {
            if (!questProgress.TryAdd(quest.Parts[i].Id, quest.Parts[i]))
                quest.Parts[i] = questProgress[quest.Parts[i].Id];
            ShareParts(quest.Parts[i]);
        }
    }
}
