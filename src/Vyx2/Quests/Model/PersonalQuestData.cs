using Newtonsoft.Json;

namespace Vyx2.Quests;

/// <summary>How far the player has got in a quest.</summary>
public sealed class PersonalQuestData
{
    public string DefinitionId { get; set; } = "";

    [JsonProperty("state")]
    public string StateName { get; set; } = "";

    public int Progress { get; set; }

    /// <summary>The parts, in their order.</summary>
    public PersonalQuestData[] Children { get; set; } = [];

    /// <summary>An unknown name counts as inactive.</summary>
    [JsonIgnore]
    public QuestState State
    {
        get => Array.Find(Enum.GetValues<QuestState>(), state => state.ToString() == StateName);
        set => StateName = value.ToString();
    }

    /// <summary>Whether the reward was asked for. The service pays it as it completes the quest.</summary>
    [JsonIgnore]
    public bool IsClaimed => State is QuestState.Complete or QuestState.Awarded;

    /// <summary>For the goals of the day.</summary>
    [JsonIgnore]
    public bool HasReachedGoal => QuestsDatabase.TryGetDailyQuestDefinition(DefinitionId, out var definition) && Progress == definition.Target;
}
