namespace Vyx2.Quests;

/// <summary>Starts the flow graphs of the guided tour, also for players who reached a higher level without it.</summary>
public sealed class BeginTour : ActionUnit
{
    protected override void Run() => QuestsHelper.LoadIntroQuestFlowMachine().Detach("The tour cannot be taken");
}
