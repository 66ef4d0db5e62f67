using System.ComponentModel;

namespace Vyx2.Quests.Seasons;

/// <summary>A seasonal quest with the player's progress. Raises an event when its state or progress changes.</summary>
public interface IQuest : INotifyPropertyChanged
{
    string DefinitionId { get; }

    QuestState State { get; }

    QuestPhase Phase { get; }

    int Progress { get; }

    string RequiredQuestId { get; }

    int Target { get; }

    CurrencyReward[] CurrencyRewards { get; }

    string[] ItemRewards { get; }

    /// <summary>The reward in fame, as a formula that may depend on the player's level.</summary>
    string XpReward { get; }

    IReadOnlyDictionary<string, IQuest> Children { get; }
}
