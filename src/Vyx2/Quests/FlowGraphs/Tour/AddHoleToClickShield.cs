namespace Vyx2.Quests;

/// <summary>Makes room for what the quest points at next.</summary>
public sealed class AddHoleToClickShield : ActionUnit
{
    protected override void Run() => IntroQuestUiDb.RemoveUiHelpers();
}
