/*
 * Holds one seasonal quest, its rewards and its child quests, and tells listeners when state,
 * progress or phase changes. Phase is not stored: it is worked out from State, Progress and Target
 * on each read, so the setters of State and Progress announce it themselves.
 */
namespace Vyx2.Quests.Seasons;

public sealed class Quest(string definitionId) : ObservableObject, IQuest
{
    private readonly Dictionary<string, IQuest> children = [];

    public string DefinitionId { get; } = definitionId;

    public QuestState State
    {
        get;
        set
        {
            if (SetField(ref field, value))
                OnPropertyChanged(nameof(Phase));
        }
    }

    /// <summary>
    /// An active quest with Progress 3 and Target 5 is Active, and at 5 of 5 it is FullyProgressed.
    /// Complete has no case here and gives None.
    /// </summary>
    public QuestPhase Phase => State switch
    {
        QuestState.Inactive => QuestPhase.Inactive,
        QuestState.Active => Progress == Target ? QuestPhase.FullyProgressed : QuestPhase.Active,
        QuestState.Awarded => QuestPhase.Awarded,
        _ => QuestPhase.None,
    };

    public int Progress
    {
        get;
        set
        {
            if (SetField(ref field, value) && value == Target)
                OnPropertyChanged(nameof(Phase));
        }
    }

    public string RequiredQuestId { get; set; } = "";

    public int Target { get; set; }

    public CurrencyReward[] CurrencyRewards { get; set; } = [];

    public string[] ItemRewards { get; set; } = [];

    public string XpReward { get; set; } = "";

    public IReadOnlyDictionary<string, IQuest> Children => children;

    public bool CanComplete() => State == QuestState.Active && Progress == Target;

    public void AddChild(IQuest child) => children[child.DefinitionId] = child;
}
