/*
 * Hands claim requests to DailyQuestController, which sends them to the backend.
 */
namespace Vyx2.Quests;

public sealed class DailyQuestClaimEventHandler : IEventHandler<DailyQuestClaimedEvent>
{
    public void Execute(DailyQuestClaimedEvent e) => Controllers.Get<DailyQuestController>().QuestClaimedInClient(e);
}
