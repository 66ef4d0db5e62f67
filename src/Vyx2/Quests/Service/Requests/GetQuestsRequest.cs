/*
 * Names the wanted quest types in the query of a GET request and reads the answer as JSON. Invalid
 * JSON is reported and thrown again.
 */
using Zephra.Net;

namespace Vyx2.Quests;

/// <summary>Requests the player's progress in his quests.</summary>
public class GetQuestsRequest : QuestRequest<QuestsData>
{
    public GetQuestsRequest(params string[] questTypes)
        : base("GET", "quests")
    {
        AskFor(questTypes);
        // A missing profile is only reported here; the constructor still finishes.
        NeedPlayer("Failed to GetQuestsRequest because profile is not set");
    }

    protected override QuestsData? GetSuccessValue(HttpResponseData response) => Read<QuestsData>(response, "GetQuestsRequest: Error deserializing quest data");
}
