using System.ComponentModel;

namespace Vyx2.Quests.Seasons;

/// <summary>A quest of the season, which tells when its state or progress changes.</summary>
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

    /// <summary>A formula of the player's level.</summary>
    string XpReward { get; }

    IReadOnlyDictionary<string, IQuest> Children { get; }
}
