namespace Vyx2.Quests;

/// <summary>Removes the present arrows and hands, so that the next ones can be shown.</summary>
public sealed class AddHoleToClickShield : ActionUnit
{
    protected override void Run() => IntroQuestUiDb.RemoveUiHelpers();
}
