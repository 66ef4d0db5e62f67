namespace Vyx2.Quests;

/// <summary>Removes all arrows and hands that point at controls.</summary>
public sealed class HideUiHelper : ActionUnit
{
    protected override void Run() => IntroQuestUiDb.RemoveUiHelpers();
}
