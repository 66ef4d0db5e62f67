namespace Vyx2.Quests;

/// <summary>Takes the helpers away that stand over the shield.</summary>
public sealed class HideClickShield : ActionUnit
{
    protected override void Run() => IntroQuestUiDb.RemoveUiHelpers();
}
