namespace Vyx2.Quests;

/// <summary>Takes all helpers away.</summary>
public sealed class HideUiHelper : ActionUnit
{
    protected override void Run() => IntroQuestUiDb.RemoveUiHelpers();
}
