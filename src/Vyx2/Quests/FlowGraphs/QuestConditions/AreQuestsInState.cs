namespace Vyx2.Quests;

/// <summary>Checks whether any, all or none of several quests are in a state. A chapter of the tour that rests counts as completed.</summary>
public sealed class AreQuestsInState : Unit
{
    private const int MaxQuests = 100;

    private readonly List<ValueInput<string>> questIds = [];
    private readonly ValueInput<bool> isIntroQuest;
    private readonly ValueInput<SelectionMode> selection;
    private readonly ValueInput<StateTypes> state;

    public AreQuestsInState()
    {
        OutputCount = 2;
        isIntroQuest = AddValueInput("IsIntroQuest", false);
        selection = AddValueInput("Selection", SelectionMode.All);
        state = AddValueInput("State", StateTypes.CanAccept);
        AddValueOutput("result", GetResult);
    }

    public enum SelectionMode
    {
        None = 0,
        Any = 1,
        All = 2,
    }

    public enum StateTypes
    {
        IsCompleted = 0,
        CanAccept = 1,
        IsActive = 2,
    }

    /// <summary>Number of quests to check, from 1 to 100. The inputs are named "UI: 0" and so on.</summary>
    public int OutputCount
    {
        get => questIds.Count;
        set => Resize(questIds, Math.Clamp(value, 1, MaxQuests));
    }

    private bool GetResult()
    {
        var met = questIds.Count(id => IsInState(id.Value));
        return selection.Value switch
        {
            SelectionMode.All => met == questIds.Count,
            SelectionMode.Any => met > 0,
            _ => met == 0,
        };
    }

    private bool IsInState(string id)
    {
        var quest = QuestManager.GetQuest(id);
        return state.Value switch
        {
            StateTypes.IsCompleted => quest.Completed || IntroQuestInfo.Rests(quest.IntroQuestId),
            StateTypes.IsActive => quest.IsActive || quest.CurrentPart?.IsActive == true,
            _ => IntroQuestInfo.IsOpen(quest.IntroQuestId) && (isIntroQuest.Value && !quest.Completed ? quest.CanAcceptIntroQuest : quest.CanAccept),
        };
    }
}
