/*
 * Hands reported actions to DailyQuestController, which counts them towards goals not yet reached.
 */
namespace Vyx2.Quests;

public sealed class DailyQuestClientProgressEventHandler : IEventHandler<DailyQuestClientProgressEvent>
{
    public void Execute(DailyQuestClientProgressEvent e) => Controllers.Get<DailyQuestController>().QuestProgressedInClient(e);
}
