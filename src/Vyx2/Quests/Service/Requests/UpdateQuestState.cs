using Vyx2.Quests.Seasons;
using Zephra.Net;

namespace Vyx2.Quests;

public sealed class UpdateQuestState(Quest quest, QuestState state) : QuestStateRequest(quest.Id, state)
{
    /// <summary>The progress in the new state. Null if the server's answer does not contain it.</summary>
    public int? Total { get; private set; }

    protected override QuestState GetSuccessValue(HttpResponseData response)
    {
        Total = ReadTotal<QuestResponse>(response, answer => answer.Quest);
        var state = base.GetSuccessValue(response);
        QuestEventHandler.SendQuillfenQuestEvent(quest, state);
        return state;
    }
}
