namespace Vyx2.Quests;

/// <summary>Points an arrow or hand at the control that the player needs in a step.</summary>
public sealed class ShowUiHelperAction : ActionUnit
{
    private readonly ValueInput<IntroQuestUiId> uiId;

    public ShowUiHelperAction()
        : base("inputTrigger", "outputTrigger") => uiId = AddValueInput("UI ID", IntroQuestUiId.none);

    protected override void Run() => IntroQuest.TryShowUiHelpers(uiId.Value);
}
