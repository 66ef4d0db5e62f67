using Newtonsoft.Json;

namespace Vyx2.Quests;

/// <summary>The player's progress in a quest.</summary>
public sealed class PersonalQuestData
{
    public string DefinitionId { get; set; } = "";

    [JsonProperty("state")]
    public string StateName { get; set; } = "";

    public int Progress { get; set; }

    /// <summary>The parts of the quest, in their order.</summary>
    public PersonalQuestData[] Children { get; set; } = [];

    /// <summary>The state of the quest. A name that is unknown to the game counts as inactive.</summary>
    [JsonIgnore]
    public QuestState State
    {
        get => Array.Find(Enum.GetValues<QuestState>(), state => state.ToString() == StateName);
        set => StateName = value.ToString();
    }

    /// <summary>Whether the reward was claimed. The server pays it when the quest is completed.</summary>
    [JsonIgnore]
    public bool IsClaimed => State is QuestState.Complete or QuestState.Awarded;

    /// <summary>Whether the player has claimed the reward and the server's answer is still on its way.</summary>
    [JsonIgnore]
    public bool IsBeingClaimed { get; set; }

    /// <summary>Whether the target is reached. Works only for daily goals.</summary>
    [JsonIgnore]
    public bool HasReachedGoal => QuestsDatabase.TryGetDailyQuestDefinition(DefinitionId, out var definition) && Progress == definition.Target;
}
