/*
 * Completes the quest that an event names, first counting its last step on the server if the event
 * asks for that. Execute starts this work without waiting for it; an unknown quest is silently
 * ignored.
 */
using Zephra.Account;

namespace Vyx2.Quests;

public sealed class TriggerQuestCompleteEventHandler : IEventHandler<TriggerQuestCompleteEvent>
{
    public void Execute(TriggerQuestCompleteEvent e) => Complete(e).Detach($"The quest {e.QuestId} was not completed");

    private async Task Complete(TriggerQuestCompleteEvent e)
    {
        // An event without its own token uses that of the session, so that the completion is
        // cancelled with the session.
        var token = e.Token == CancellationToken.None ? DataModels.Get<UserSession>().CancellationToken : e.Token;
        if (QuestManager.GetQuestOrNullIfNotFound(e.QuestId) is not { } quest)
            return;

        // The step is sent only if progress is still lacking. If that succeeds, CanComplete
        // decides afterwards, so it is read after the step.
        if (e.ProgressBeforeCompleting && !quest.IsFullyProgressed && !await QuestManager.SetQuestPartAsCompletedOnServer(quest))
            Report.Error("TriggerQuestCompleteEventHandler - Failed to progress quest on server", e.QuestId);
        else if (quest.CanComplete)
            await quest.Complete(token);
        else
            Report.Error("TriggerQuestCompleteEventHandler - Quest cannot be completed", e.QuestId);
    }
}
