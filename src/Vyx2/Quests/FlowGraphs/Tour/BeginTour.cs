namespace Vyx2.Quests;

/// <summary>Has the flows of the tour run, also for a player who has come so far without it.</summary>
public sealed class BeginTour : ActionUnit
{
    protected override void Run() => QuestsHelper.LoadIntroQuestFlowMachine().Detach("The tour cannot be taken");
}
