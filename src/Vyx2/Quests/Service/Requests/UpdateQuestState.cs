using Zephra.Net;

namespace Vyx2.Quests;

public sealed class UpdateQuestState(Quest quest, QuestState state) : QuestStateRequest(quest.Id, state)
{
    protected override QuestState GetSuccessValue(HttpResponseData response)
    {
        var state = base.GetSuccessValue(response);
        QuestEventHandler.SendQuillfenQuestEvent(quest, state);
        return state;
    }
}
