namespace Vyx2.Quests;

/// <summary>Obsolete and without effect. Reports an error, so that graphs which still use it are found.</summary>
public sealed class ForceFetchOnlineQuestProgress() : ActionUnit("inputTrigger", "outputTrigger")
{
    protected override void Run() =>
        Report.Error("Something tried to use ForceFetchOnlineQuestProgress - It doesnt do anything anymore!");
}
