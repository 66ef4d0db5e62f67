namespace Vyx2.Quests;

/// <summary>Was needed once; graphs that still have it say so.</summary>
public sealed class ForceFetchOnlineQuestProgress() : ActionUnit("inputTrigger", "outputTrigger")
{
    protected override void Run() =>
        ServiceLocator.GetInstance<ILogIt>().LogError("Something tried to use ForceFetchOnlineQuestProgress - It doesnt do anything anymore!");
}
