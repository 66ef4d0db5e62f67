namespace Vyx2.Quests;

/// <summary>Points at what the player has to use in a step.</summary>
public sealed class ShowUiHelperAction : ActionUnit
{
    private readonly ValueInput<IntroQuestUiId> uiId;

    public ShowUiHelperAction()
        : base("inputTrigger", "outputTrigger") => uiId = AddValueInput("UI ID", IntroQuestUiId.none);

    protected override void Run() => IntroQuest.TryShowUiHelpers(uiId.Value);
}
