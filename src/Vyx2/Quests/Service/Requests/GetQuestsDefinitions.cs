/*
 * Requests the definitions of quests of the given types. The types go into the query as repeated
 * questType parameters; invalid JSON in the answer is reported and thrown again.
 */
using Zephra.Net;

namespace Vyx2.Quests;

public class GetQuestsDefinitions : QuestRequest<QuestsDefinitions>
{
    public GetQuestsDefinitions(params string[] questTypes)
        : base("GET", "definitions")
    {
        AskFor(questTypes);
        NeedPlayer("Failed to GetAllQuestsDefinitions because profile is not set");
    }

    protected override QuestsDefinitions? GetSuccessValue(HttpResponseData response) =>
        Read<QuestsDefinitions>(response, "GetQuestsDefinitions: Error deserializing quest definitions");
}
