namespace Vyx2.Quests;

/// <summary>Was needed once; graphs that still have it say so.</summary>
public sealed class ForceFetchOnlineQuestProgress() : ActionUnit("inputTrigger", "outputTrigger")
{
    protected override void Run() =>
        Report.Error("Something tried to use ForceFetchOnlineQuestProgress - It doesnt do anything anymore!");
}
