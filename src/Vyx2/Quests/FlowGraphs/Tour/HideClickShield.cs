namespace Vyx2.Quests;

/// <summary>Removes the arrows and hands over the click shield.</summary>
public sealed class HideClickShield : ActionUnit
{
    protected override void Run() => IntroQuestUiDb.RemoveUiHelpers();
}
